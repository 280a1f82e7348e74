using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private VavazovoSettings _vavazovoSettings = new();

    // The flag of a new island.
    public VavazovoColorType DefaultVavazovoColorType => _vavazovoSettings.DefaultVavazovoColorType;
    public VavazovoEmblemType DefaultVavazovoEmblemType => _vavazovoSettings.DefaultVavazovoEmblemeType;
    public VavazovoColorType DefaultVavazovoEmblemColorType => _vavazovoSettings.DefaultVavazovoEmblemeColorType;
    public VavazovoPatternType DefaultVavazovoPatternType => _vavazovoSettings.DefaultVavazovoPatternType;
    public VavazovoColorType DefaultVavazovoPatternColorType => _vavazovoSettings.DefaultVavazovoPatternColorType;

    // All parts of flags, in the order of the editor.
    public IReadOnlyList<VavazovoColor> VavazovoColors => _vavazovoSettings.VavazovoColors;
    public IReadOnlyList<VavazovoEmblem> VavazovoEmblems => _vavazovoSettings.VavazovoEmblems;
    public IReadOnlyList<VavazovoPattern> VavazovoPatterns => _vavazovoSettings.VavazovoPatterns;

    public bool IsVavazovoColorPremium(VavazovoColorType color) => _vavazovoSettings.PremiumVavazovoColors.Contains(color);
    public bool IsVavazovoEmblemPremium(VavazovoEmblemType emblem) => _vavazovoSettings.PremiumVavazovoEmblems.Contains(emblem);
    public bool IsVavazovoPatternPremium(VavazovoPatternType pattern) => _vavazovoSettings.PremiumVavazovoPatterns.Contains(pattern);

    public VavazovoColor? GetVavazovoColor(VavazovoColorType type) => _vavazovoSettings.VavazovoColors.Find(color => color.Type == type);
    public VavazovoEmblem? GetVavazovoEmblem(VavazovoEmblemType type) => _vavazovoSettings.VavazovoEmblems.Find(emblem => emblem.Type == type);
    public VavazovoPattern? GetVavazovoPattern(VavazovoPatternType type) => _vavazovoSettings.VavazovoPatterns.Find(pattern => pattern.Type == type);

    // A saved flag may name a part that no longer exists.
    public VavazovoColor? GetVavazovoColorOrDefault(VavazovoColorType type) => GetVavazovoColor(type) ?? GetVavazovoColor(DefaultVavazovoColorType);
    public VavazovoColor? GetVavazovoColorOrPatternDefault(VavazovoColorType type) => GetVavazovoColor(type) ?? GetVavazovoColor(DefaultVavazovoPatternColorType);
    public VavazovoColor? GetVavazovoColorOrEmblemDefault(VavazovoColorType type) => GetVavazovoColor(type) ?? GetVavazovoColor(DefaultVavazovoEmblemColorType);
    public VavazovoEmblem? GetVavazovoEmblemOrDefault(VavazovoEmblemType type) => GetVavazovoEmblem(type) ?? GetVavazovoEmblem(DefaultVavazovoEmblemType);
    public VavazovoPattern? GetVavazovoPatternOrDefault(VavazovoPatternType type) => GetVavazovoPattern(type) ?? GetVavazovoPattern(DefaultVavazovoPatternType);

    /// <summary>A colour of flags. If it has a picture, the flag shows that, tinted with the colour.</summary>
    public sealed class VavazovoColor
    {
        [field: Authored] public VavazovoColorType Type { get; private set; } = VavazovoColorType.Blue;
        [field: Authored] public Color Color { get; private set; } = Color.White;
        [field: Authored] public Sprite? Sprite { get; private set; }
    }

    public sealed class VavazovoEmblem
    {
        [field: Authored] public VavazovoEmblemType Type { get; private set; } = VavazovoEmblemType.None;
        [field: Authored] public Sprite? View { get; private set; }
    }

    public sealed class VavazovoPattern
    {
        [field: Authored] public VavazovoPatternType Type { get; private set; }
        [field: Authored] public Sprite? View { get; private set; }
    }

    private sealed class VavazovoSettings
    {
        [field: Authored] public VavazovoColorType DefaultVavazovoColorType { get; private set; } = VavazovoColorType.LightBlue;
        [field: Authored] public VavazovoEmblemType DefaultVavazovoEmblemeType { get; private set; } = VavazovoEmblemType.Emblem_0;
        [field: Authored] public VavazovoColorType DefaultVavazovoEmblemeColorType { get; private set; } = VavazovoColorType.White;
        [field: Authored] public VavazovoPatternType DefaultVavazovoPatternType { get; private set; } = VavazovoPatternType.Pattern1;
        [field: Authored] public VavazovoColorType DefaultVavazovoPatternColorType { get; private set; } = VavazovoColorType.Red;
        [field: Authored, JsonIgnore] public List<VavazovoColor> VavazovoColors { get; private set; } = [];
        [field: Authored, JsonIgnore] public List<VavazovoEmblem> VavazovoEmblems { get; private set; } = [];
        [field: Authored, JsonIgnore] public List<VavazovoPattern> VavazovoPatterns { get; private set; } = [];
        [field: Authored] public List<VavazovoColorType> PremiumVavazovoColors { get; private set; } = [];
        [field: Authored] public List<VavazovoEmblemType> PremiumVavazovoEmblems { get; private set; } = [];
        [field: Authored] public List<VavazovoPatternType> PremiumVavazovoPatterns { get; private set; } = [];
    }
}
