namespace Tidemark.Game;

/// <summary>One choice for a part of the flag. Of the three values only the one for this part counts.</summary>
public sealed record VavazovoButtonData(
    VavazovoFlagPartType FlagPartType, VavazovoColorType ColorType = default, VavazovoEmblemType EmblemType = default, VavazovoPatternType PatternType = default)
{
    public bool IsColor => FlagPartType.HasFlag(VavazovoFlagPartType.Color);
    public bool IsEmblem => !IsColor && FlagPartType.HasFlag(VavazovoFlagPartType.Emblem);

    /// <summary>Whether the choice costs something and has not been bought yet.</summary>
    public bool IsLocked
    {
        get
        {
            var (settings, save) = (GameSettings.Instance, GameSaveData.Current);
            return IsColor ? settings.IsVavazovoColorPremium(ColorType) && !save.IsPremiumColorUnlocked(ColorType)
                : IsEmblem ? settings.IsVavazovoEmblemPremium(EmblemType) && !save.IsPremiumEmblemUnlocked(EmblemType)
                : settings.IsVavazovoPatternPremium(PatternType) && !save.IsPremiumPatternUnlocked(PatternType);
        }
    }

    /// <summary>Whether the flag has this choice. Emblems with the same picture count as equal.</summary>
    public bool IsOn(FlagDataContainer flag, VavazovoFlagPartType part) => part switch
    {
        VavazovoFlagPartType.Color => ColorType == flag.FlagColorType,
        VavazovoFlagPartType.EmblemColor => ColorType == flag.FlagEmblemColorType,
        VavazovoFlagPartType.PatternColor => ColorType == flag.FlagPatternColorType,
        VavazovoFlagPartType.Emblem => GetView(EmblemType) == GetView(flag.FlagEmblemType),
        _ => PatternType == flag.FlagPatternType,
    };

    /// <summary>Makes the choice free from now on, on every flag.</summary>
    public void Unlock()
    {
        if (IsColor)
            GameSaveData.Current.SetPremiumColorUnlocked(ColorType);
        else if (IsEmblem)
            GameSaveData.Current.SetPremiumEmblemUnlocked(EmblemType);
        else
            GameSaveData.Current.SetPremiumPatternUnlocked(PatternType);
    }

    private static Sprite? GetView(VavazovoEmblemType emblem) => GameSettings.Instance.GetVavazovoEmblemOrDefault(emblem)?.View;
}
