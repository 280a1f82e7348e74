namespace Tidemark.Game;

/// <summary>The numbers of the layers that an object can be on. The layer decides which triggers notice the object.</summary>
public static class ObjectLayer
{
    public static readonly int Default = Layers.IndexOf(nameof(Default));
    public static readonly int Player = Layers.IndexOf(nameof(Player));
    public static readonly int PlayerTrigger = Layers.IndexOf(nameof(PlayerTrigger));
    public static readonly int Resource = Layers.IndexOf(nameof(Resource));
    public static readonly int ResourceTrigger = Layers.IndexOf(nameof(ResourceTrigger));
    public static readonly int DefaultTrigger = Layers.IndexOf(nameof(DefaultTrigger));
    public static readonly int Projectile = Layers.IndexOf(nameof(Projectile));
    public static readonly int InreriorObject = Layers.IndexOf(nameof(InreriorObject));
    public static readonly int Sand = Layers.IndexOf(nameof(Sand));
    public static readonly int SandTrigger = Layers.IndexOf(nameof(SandTrigger));
}
