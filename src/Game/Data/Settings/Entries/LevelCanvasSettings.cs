namespace Tidemark.Game;

/// <summary>What the HUD hides or adds in one level.</summary>
public sealed class LevelCanvasSettings
{
    [field: Authored(Names = typeof(LevelNames))] public string Name { get; private set; } = "";
    [field: Authored] public bool HideHeroButton { get; private set; }
    [field: Authored] public bool HideInventoryButton { get; private set; }
    [field: Authored] public bool HideHomeFakeButton { get; private set; }
    [field: Authored] public bool HideStoreButton { get; private set; }
    [field: Authored] public bool DontShowUI { get; private set; }
    [field: Authored] public bool UseHomeCanvasGroup { get; private set; }
    [field: Authored] public bool UseHomeEditor { get; private set; }
}
