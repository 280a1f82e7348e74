namespace Tidemark.Game;

/// <summary>What the player sees while the game starts.</summary>
public sealed class LoomAppSplashConfig
{
    /// <summary>A view that stands in a scene, or one to copy.</summary>
    public LoomAppSplash? ReferenceToSplash { get; set; }

    /// <summary>The prefab of a view.</summary>
    public string? PathToSplashResource { get; set; }

    public Sprite? Sprite { get; set; }

    /// <summary>Seconds that it stays at least, so that it never just flashes.</summary>
    public float MinDuration { get; set; } = 1.2f;

    public bool CanUseDefaultSplash => Sprite is not null;
}
