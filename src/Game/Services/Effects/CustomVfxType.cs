using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Game;

/// <summary>The name of an effect. Content may also name effects that are not listed here.</summary>
public readonly record struct CustomVfxType(string? Name) : IParsable<CustomVfxType>
{
    public static CustomVfxType None => default;

    public static CustomVfxType FxFirePoof => new(nameof(FxFirePoof));
    public static CustomVfxType FxLeaves => new(nameof(FxLeaves));
    public static CustomVfxType FxPines => new(nameof(FxPines));
    public static CustomVfxType FxShardsCrystal => new(nameof(FxShardsCrystal));
    public static CustomVfxType FxShardsGold => new(nameof(FxShardsGold));
    public static CustomVfxType FxShardsIron => new(nameof(FxShardsIron));
    public static CustomVfxType FxShardsRock => new(nameof(FxShardsRock));
    public static CustomVfxType FxCellUnlock => new(nameof(FxCellUnlock));
    public static CustomVfxType FxCellUnlockPuff => new(nameof(FxCellUnlockPuff));
    public static CustomVfxType FxHit => new(nameof(FxHit));
    public static CustomVfxType FxHitRed => new(nameof(FxHitRed));
    public static CustomVfxType FxStars => new(nameof(FxStars));
    public static CustomVfxType FxWaterSplash => new(nameof(FxWaterSplash));
    public static CustomVfxType FxMassifDirt => new(nameof(FxMassifDirt));
    public static CustomVfxType FxMassifIce => new(nameof(FxMassifIce));
    public static CustomVfxType FxMassifRock => new(nameof(FxMassifRock));
    public static CustomVfxType FxCrop => new(nameof(FxCrop));
    public static CustomVfxType FxEnemyRespawn => new(nameof(FxEnemyRespawn));
    public static CustomVfxType FxTidyUpPoof => new(nameof(FxTidyUpPoof));
    public static CustomVfxType FxKrakenEye => new(nameof(FxKrakenEye));
    public static CustomVfxType FxHeal => new(nameof(FxHeal));
    public static CustomVfxType FxGreandeExplosion => new(nameof(FxGreandeExplosion));
    public static CustomVfxType FxTridentHit => new(nameof(FxTridentHit));
    public static CustomVfxType FxLightngShot => new(nameof(FxLightngShot));
    public static CustomVfxType FxShardsMalachite => new(nameof(FxShardsMalachite));
    public static CustomVfxType FxShardsStalagmite => new(nameof(FxShardsStalagmite));
    public static CustomVfxType FxFeather => new(nameof(FxFeather));
    public static CustomVfxType FxFeatherBlack => new(nameof(FxFeatherBlack));
    public static CustomVfxType FxFur => new(nameof(FxFur));
    public static CustomVfxType FxStoneGolemAttack => new(nameof(FxStoneGolemAttack));
    public static CustomVfxType FxGreandeExplosionCthulhu => new(nameof(FxGreandeExplosionCthulhu));

    public static CustomVfxType Parse(string s, IFormatProvider? provider) => s == nameof(None) ? None : new CustomVfxType(s);

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out CustomVfxType result)
    {
        result = s is null ? None : Parse(s, provider);
        return s is not null;
    }

    public override string ToString() => Name ?? nameof(None);
}
