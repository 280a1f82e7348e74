namespace Tidemark.Game;

/// <summary>The view that is shown while the game starts.</summary>
public sealed class LoomAppSplashConfig
{
    /// <summary>A view that stands in a loaded scene, or a prefab, of which a copy is shown.</summary>
    public LoomAppSplash? ReferenceToSplash { get; set; }

    /// <summary>The prefab of a view.</summary>
    public string? PathToSplashResource { get; set; }

    public Sprite? Sprite { get; set; }

    /// <summary>The least seconds for which the view stays, so that it does not just flash.</summary>
    public float MinDuration { get; set; } = 1.2f;

    public bool CanUseDefaultSplash => Sprite is not null;
}
