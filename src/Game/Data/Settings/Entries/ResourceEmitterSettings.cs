namespace Tidemark.Game;

/// <summary>How a tree, rock or crop is reached and how fast it grows back.</summary>
public sealed class ResourceEmitterSettings
{
    [Authored] private float _reviveTime = 10;

    [field: Authored] public ResourceType ResourceType { get; private set; }

    /// <summary>Degrees by which the hero may face away from the tree, rock or crop and still strike it.</summary>
    [field: Authored] public float MaxCollectorAngle { get; private set; } = 100;

    /// <summary>Whether the hero has to stand still for this work.</summary>
    [field: Authored] public bool CollectOnSite { get; private set; }

    public float MaxCollectorDistance => GameSettings.Instance.GetCommonResourceEmitterSettings().MaxCollectorDistance;
    public float MinCollectorDistance => GameSettings.Instance.GetCommonResourceEmitterSettings().MinCollectorDistance;
    public float GoldenResourceChance => GameSettings.Instance.GetCommonResourceEmitterSettings().GoldenResourceChance;

    /// <summary>Seconds until the tree, rock or crop has grown back.</summary>
    public float ReviveTime => ResourceType switch
    {
        ResourceType.Vegetable => _reviveTime / GameSurroundings.Current.Vegetable,
        ResourceType.Fruit => _reviveTime / GameSurroundings.Current.Fruit,
        _ => _reviveTime,
    };

    public static ResourceEmitterSettings Create(ResourceType type, float reviveTime = 10, bool collectOnSite = false) =>
        new() { ResourceType = type, _reviveTime = reviveTime, CollectOnSite = collectOnSite };
}
