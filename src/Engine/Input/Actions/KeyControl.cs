using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A key or a gamepad button. The left and the right shift key can count as one key.</summary>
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
