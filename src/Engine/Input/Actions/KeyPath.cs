namespace Tidemark.Engine;

/// <summary>Reads how bindings name keys: <c>&lt;Keyboard&gt;/upArrow</c>.</summary>
internal static class KeyPath
{
    private const string Device = "<Keyboard>/";
    private const string Gamepad = "<Gamepad>/";

    /// <summary>The keys that the path stands for; none if it is no key.</summary>
    public static Key[]? Read(string path)
    {
        if (path.StartsWith(Gamepad, StringComparison.OrdinalIgnoreCase))
            return ReadButton(path[Gamepad.Length..]) is var button && button != Key.None ? [button] : null;
        if (!path.StartsWith(Device, StringComparison.OrdinalIgnoreCase))
            return null;
        var name = path[Device.Length..];
        return name.ToLowerInvariant() switch
        {
            "uparrow" => [Key.Up],
            "downarrow" => [Key.Down],
            "leftarrow" => [Key.Left],
            "rightarrow" => [Key.Right],
            "shift" => [Key.LeftShift, Key.RightShift],
            "ctrl" => [Key.LeftCtrl, Key.RightCtrl],
            "alt" => [Key.LeftAlt, Key.RightAlt],
            "equals" => [Key.EqualSign],
            [>= '0' and <= '9'] => [Key.Digit0 + (name[0] - '0')],
            _ => !char.IsAsciiDigit(name.FirstOrDefault('0')) && Enum.TryParse<Key>(name, ignoreCase: true, out var key) && key is > Key.None and < Key.PadSouth ? [key] : null,
        };
    }

    private static Key ReadButton(string name) => name.ToLowerInvariant() switch
    {
        "buttonsouth" => Key.PadSouth,
        "buttoneast" => Key.PadEast,
        "buttonwest" => Key.PadWest,
        "buttonnorth" => Key.PadNorth,
        "dpad/up" => Key.PadUp,
        "dpad/down" => Key.PadDown,
        "dpad/left" => Key.PadLeft,
        "dpad/right" => Key.PadRight,
        "leftshoulder" => Key.PadLeftShoulder,
        "rightshoulder" => Key.PadRightShoulder,
        "start" => Key.PadStart,
        "select" => Key.PadSelect,
        _ => Key.None,
    };
}
