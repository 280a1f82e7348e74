namespace Tidemark.Game;

/// <summary>Explains the library. The card lies on both screens of the library, but the player sees it only once.</summary>
public sealed class LibraryScreenTutorialPopup : ScreenTutorialPopupBase
{
    protected override bool IsTutorialActive
    {
        get => !GameSaveData.Current.LibraryTutorialWasShown;
        set => GameSaveData.Current.LibraryTutorialWasShown = !value;
    }
}
