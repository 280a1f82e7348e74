namespace Tidemark.Game;

/// <summary>Explains the museum.</summary>
public sealed class MonumentBlueprintScreenTutorialPopup : ScreenTutorialPopupBase
{
    protected override bool IsTutorialActive
    {
        get => !GameSaveData.Current.MuseumTutorialWasShown;
        set => GameSaveData.Current.MuseumTutorialWasShown = !value;
    }
}
