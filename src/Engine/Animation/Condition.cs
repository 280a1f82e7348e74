using System.Globalization;

namespace Tidemark.Engine;

/// <summary>What must hold for a change of state, such as <c>Speed > 0.1 and not Hurt</c>. Alternatives are joined by <c>or</c>.</summary>
public readonly record struct Condition(Condition.Term[][] Alternatives) : IParsable<Condition>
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
        result = default;
        var alternatives = new List<Term[]>();
        foreach (var text in (s ?? "").Split(" or "))
        {
            var terms = new List<Term>();
            if (!TryRead(text, terms))
                return false;
            alternatives.Add([.. terms]);
        }
        result = new Condition([.. alternatives]);
        return true;
    }

    private static bool TryRead(string together, List<Term> terms)
    {
        foreach (var text in together.Split(" and "))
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
                    return false;
            }
        }
        return true;
    }
}
