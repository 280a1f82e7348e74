using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A key, or either of two alike, such as both shift keys.</summary>
internal sealed class KeyControl(InputSystem input, Key[] keys) : InputControl
{
    public override Vector2 Value
    {
        get
        {
            foreach (var key in keys)
            {
                if (input.IsDown(key))
                    return Vector2.UnitX;
            }
            return Vector2.Zero;
        }
    }
}
