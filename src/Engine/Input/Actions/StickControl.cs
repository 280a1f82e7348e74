using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A stick of a gamepad. An untouched stick is seldom exactly in the middle, so a small tilt does not count.</summary>
internal sealed class StickControl(InputSystem input, int stick) : InputControl
{
    private const float Rest = 0.2f;

    public override Vector2 Value
    {
        get
        {
            var tilt = input.Stick(stick);
            var length = tilt.Length();
            return length <= Rest ? Vector2.Zero : tilt / length * Math.Min((length - Rest) / (1 - Rest), 1);
        }
    }
}
