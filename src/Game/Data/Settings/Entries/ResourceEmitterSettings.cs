namespace Tidemark.Game;

/// <summary>How a tree, rock or crop is reached and how fast it grows back.</summary>
public sealed class ResourceEmitterSettings
{
    [Authored] private float _reviveTime = 10;

    [field: Authored] public ResourceType ResourceType { get; private set; }

    /// <summary>Degrees between the hero's front and what he works on.</summary>
    [field: Authored] public float MaxCollectorAngle { get; private set; } = 100;

    /// <summary>Whether he must stand on his place to reach it.</summary>
    [field: Authored] public bool CollectOnSite { get; private set; }

    // These are the same for all.
    public float MaxCollectorDistance => GameSettings.Instance.GetCommonResourceEmitterSettings().MaxCollectorDistance;
    public float MinCollectorDistance => GameSettings.Instance.GetCommonResourceEmitterSettings().MinCollectorDistance;
    public float GoldenResourceChance => GameSettings.Instance.GetCommonResourceEmitterSettings().GoldenResourceChance;

    /// <summary>Seconds until it is back, shorter with the hero's boosts for crops.</summary>
    public float ReviveTime => ResourceType switch
    {
        ResourceType.Vegetable => _reviveTime / GameSurroundings.Current.Vegetable,
        ResourceType.Fruit => _reviveTime / GameSurroundings.Current.Fruit,
        _ => _reviveTime,
    };

    /// <summary>For what is listed nowhere, such as holes and trash.</summary>
    public static ResourceEmitterSettings Create(ResourceType type, float reviveTime = 10, bool collectOnSite = false) =>
        new() { ResourceType = type, _reviveTime = reviveTime, CollectOnSite = collectOnSite };
}
