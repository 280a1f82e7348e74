namespace Tidemark.Game;

/// <summary>The bits of the layers in <see cref="ObjectLayer"/>.</summary>
public static class ObjectLayerMask
{
    public static readonly int Default = Layers.Mask(nameof(Default));
    public static readonly int Player = Layers.Mask(nameof(Player));
    public static readonly int PlayerTrigger = Layers.Mask(nameof(PlayerTrigger));
    public static readonly int Resource = Layers.Mask(nameof(Resource));
    public static readonly int ResourceTrigger = Layers.Mask(nameof(ResourceTrigger));
    public static readonly int DefaultTrigger = Layers.Mask(nameof(DefaultTrigger));
    public static readonly int Projectile = Layers.Mask(nameof(Projectile));
    public static readonly int InreriorObject = Layers.Mask(nameof(InreriorObject));
    public static readonly int Sand = Layers.Mask(nameof(Sand));
    public static readonly int SandTrigger = Layers.Mask(nameof(SandTrigger));

    /// <summary>The layers that shots hit and that block the sight.</summary>
    public static readonly int ProjectileTarget = Default | Player;
}
