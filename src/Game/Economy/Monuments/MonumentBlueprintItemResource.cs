namespace Tidemark.Game;

/// <summary>A fossil that a monument takes. If the player lacks the fossil, only its shadow is seen.</summary>
public sealed class MonumentBlueprintItemResource : Component
{
    [Authored(IsMain = true)] private UIOverlaidImage _resourceIcon = null!;

    public void Initialize(ResourceType type, int count)
    {
        _resourceIcon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        _resourceIcon.OverlayIntensity = GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, type) < count ? 1 : 0;
    }
}
