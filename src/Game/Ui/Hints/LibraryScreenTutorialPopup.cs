namespace Tidemark.Game;

/// <summary>Explains the library, where the player gets more out of the gem mines.</summary>
public sealed class LibraryScreenTutorialPopup : ScreenTutorialPopupBase
{
    protected override bool IsTutorialActive
    {
        get => !GameSaveData.Current.LibraryTutorialWasShown;
        set => GameSaveData.Current.LibraryTutorialWasShown = !value;
    }
}
