using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Keys for up, down, left and right as one direction. Diagonals are no faster.</summary>
internal sealed class DirectionControl(InputSystem input) : InputControl
{
    private readonly List<(Vector2 Way, Key Key)> _parts = [];

    public override Vector2 Value
    {
        get
        {
            var sum = Vector2.Zero;
            foreach (var (way, key) in _parts)
            {
                if (input.IsDown(key))
                    sum += way;
            }
            sum = Vector2.Clamp(sum, -Vector2.One, Vector2.One);
            return sum == Vector2.Zero ? sum : Vector2.Normalize(sum);
        }
    }

    public static bool HasPart(string name) => WayOf(name) != Vector2.Zero;

    public void Add(string part, Key[] keys)
    {
        foreach (var key in keys)
            _parts.Add((WayOf(part), key));
    }

    private static Vector2 WayOf(string part) => part.ToLowerInvariant() switch
    {
        "up" => Vector2.UnitY,
        "down" => -Vector2.UnitY,
        "left" => -Vector2.UnitX,
        "right" => Vector2.UnitX,
        _ => Vector2.Zero,
    };
}
