using System.Globalization;
using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Reads the primary touch, or the touch of one certain finger. If <c>isTap</c> is set, only short taps count.</summary>
internal sealed class TouchControl(InputSystem input, int? finger, bool isTap) : InputControl
{
    private const string Device = "<Touchscreen>/";
    private const string Tap = "/tap";

    public override bool IsActive => isTap ? input.Touches.Tapped >= 0 && input.Touches.Tapped == (finger + 1 ?? Touch.Pointer) : Touch.IsDown;
    public override Vector2 Value => isTap ? IsActive ? Vector2.UnitX : Vector2.Zero : Touch.Position;
    public override int Version => input.Touches.Version;
    public override Touch Touch => finger is { } index ? input.Touches[index + 1] : input.Touches.Primary;

    public static TouchControl? TryMake(string path, InputSystem input)
    {
        if (!path.StartsWith(Device, StringComparison.Ordinal))
            return null;
        var isTap = path.EndsWith(Tap, StringComparison.Ordinal);
        var name = path[Device.Length..(isTap ? path.Length - Tap.Length : path.Length)];
        if (name == "primaryTouch")
            return new TouchControl(input, null, isTap);
        return name.StartsWith("touch", StringComparison.Ordinal)
            && int.TryParse(name.AsSpan(5), NumberStyles.None, CultureInfo.InvariantCulture, out var finger) && finger < PointerChange.MostFingers
            ? new TouchControl(input, finger, isTap)
            : null;
    }
}
