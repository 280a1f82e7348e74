namespace Tidemark.Engine;

/// <summary>Kinds of content file. The word before <c>.yaml</c> says the kind.</summary>
internal static class ContentKind
{
    public const string Scene = "scene";
    public const string Prefab = "prefab";
    public const string Settings = "settings";
    public const string Palette = "palette";
    public const string Model = "model";
    public const string Sprite = "sprite";

    /// <summary>A sound or a piece of music, whichever has the name.</summary>
    public const string Clip = "clip";
    public const string Sound = "sound";
    public const string Music = "music";
    public const string Mixer = "mixer";
}
