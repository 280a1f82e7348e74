namespace Tidemark.Engine;

/// <summary>Reads how bindings name keys: <c>&lt;Keyboard&gt;/upArrow</c>.</summary>
internal static class KeyPath
{
    private const string Device = "<Keyboard>/";

    /// <summary>The keys that the path stands for; none if it is no key.</summary>
    public static Key[]? Read(string path)
    {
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
            _ => !char.IsAsciiDigit(name.FirstOrDefault('0')) && Enum.TryParse<Key>(name, ignoreCase: true, out var key) && key != Key.None ? [key] : null,
        };
    }
}
