namespace Tidemark.Game;

/// <summary>The view that is shown while the game starts.</summary>
public sealed class LoomAppSplashConfig
{
    /// <summary>A view in a loaded scene, or a prefab.</summary>
    public LoomAppSplash? ReferenceToSplash { get; set; }

    /// <summary>The prefab of a view.</summary>
    public string? PathToSplashResource { get; set; }

    public Sprite? Sprite { get; set; }

    /// <summary>The view stays for at least this many seconds, so that it does not just flash.</summary>
    public float MinDuration { get; set; } = 1.2f;

    public bool CanUseDefaultSplash => Sprite is not null;
}
