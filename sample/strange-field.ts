type FieldOf<Union> = Union extends unknown ? keyof Union : never
type ValueOf<Union, Field> = Union extends unknown ? Union[Field & keyof Union] : never
type RowOf<List> = List extends readonly (infer Row)[] ? Row : never

/**
 * Names of fields, however deep, that a value has and its type doesn't. TypeScript itself reports them only where an
 * object is written down as that type, not where a function returns it: a misspelled optional field would pass.
 */
export type StrangeField<Given, Wanted> = [Wanted] extends [Given]
  ? never
  : Given extends readonly (infer Row)[]
    ? StrangeField<Row, RowOf<Wanted>>
    : Given extends object
      ? string extends keyof Given
        ? never
        : {
            [Field in keyof Given]-?: Field extends FieldOf<Wanted>
              ? StrangeField<Given[Field], ValueOf<Wanted, Field>>
              : Field
          }[keyof Given]
      : never
