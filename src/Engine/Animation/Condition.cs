using System.Globalization;

namespace Tidemark.Engine;

/// <summary>
/// What must hold for a change of state: <c>Direct > 0.1</c>, a trigger or switch by its name alone, or <c>not</c> before one.
/// Several are joined by <c>and</c>.
/// </summary>
public readonly record struct Condition(Condition.Term[] Terms) : IParsable<Condition>
{
    /// <summary>A comparison of one parameter with a number.</summary>
    public readonly record struct Term(string Parameter, string Sign, float Value)
    {
        internal bool Holds(float value) => Sign switch
        {
            ">" => value > Value,
            ">=" => value >= Value,
            "<" => value < Value,
            "<=" => value <= Value,
            "=" => value == Value,
            _ => value != Value,
        };
    }

    public static Condition Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var condition) ? condition : throw new FormatException($"'{s}' is not a condition such as 'Speed > 0.1'.");

    public static bool TryParse(string? s, IFormatProvider? provider, out Condition result)
    {
        var terms = new List<Term>();
        foreach (var text in (s ?? "").Split(" and "))
        {
            switch (text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                case [var name]:
                    terms.Add(new Term(name, "!=", 0));
                    break;
                case ["not", var name]:
                    terms.Add(new Term(name, "=", 0));
                    break;
                case [var name, (">" or ">=" or "<" or "<=" or "=" or "!=") and var sign, var number]
                    when float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out var value):
                    terms.Add(new Term(name, sign, value));
                    break;
                default:
                    result = default;
                    return false;
            }
        }
        result = new Condition([.. terms]);
        return true;
    }
}
