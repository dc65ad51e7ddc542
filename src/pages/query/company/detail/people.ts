/** A holder as the list of shareholders names it. */
export interface ShareHolderRow {
  shaName?: string
  /** `noEntityId` when it leads nowhere. */
  shaId?: string
  /** "1" a person, anything else an organisation. */
  shaType?: string
  shaPic?: string
  fundedRatio?: string
  /** Companies of a person. */
  entCount?: number
}

/** An executive as the list of them names it. */
export interface ExecutiveRow {
  personName?: string
  personId?: string
  personPic?: string
  position?: string
  personEntCount?: number
}
