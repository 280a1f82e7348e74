namespace Tidemark.Game;

/// <summary>How a tree, rock or crop is reached and how fast it grows back.</summary>
public sealed class ResourceEmitterSettings
{
    [Authored] private float _reviveTime = 10;

    [field: Authored] public ResourceType ResourceType { get; private set; }

    /// <summary>Largest angle in degrees between the hero's front and the tree, rock or crop.</summary>
    [field: Authored] public float MaxCollectorAngle { get; private set; } = 100;

    /// <summary>Whether the hero must stand still to work on the tree, rock or crop, instead of just passing by.</summary>
    [field: Authored] public bool CollectOnSite { get; private set; }

    // Distances and the chance of gold are the same for all trees, rocks and crops.
    public float MaxCollectorDistance => GameSettings.Instance.GetCommonResourceEmitterSettings().MaxCollectorDistance;
    public float MinCollectorDistance => GameSettings.Instance.GetCommonResourceEmitterSettings().MinCollectorDistance;
    public float GoldenResourceChance => GameSettings.Instance.GetCommonResourceEmitterSettings().GoldenResourceChance;

    /// <summary>Seconds until the tree, rock or crop has grown back. The hero's boosts for crops make this shorter.</summary>
    public float ReviveTime => ResourceType switch
    {
        ResourceType.Vegetable => _reviveTime / GameSurroundings.Current.Vegetable,
        ResourceType.Fruit => _reviveTime / GameSurroundings.Current.Fruit,
        _ => _reviveTime,
    };

    /// <summary>Makes the settings of goods that the section itself does not list, and of holes and trash.</summary>
    public static ResourceEmitterSettings Create(ResourceType type, float reviveTime = 10, bool collectOnSite = false) =>
        new() { ResourceType = type, _reviveTime = reviveTime, CollectOnSite = collectOnSite };
}
