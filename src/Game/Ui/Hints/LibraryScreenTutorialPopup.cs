namespace Tidemark.Game;

/// <summary>Explains the library. It stands on both of its screens, and is seen once.</summary>
public sealed class LibraryScreenTutorialPopup : ScreenTutorialPopupBase
{
    protected override bool IsTutorialActive
    {
        get => !GameSaveData.Current.LibraryTutorialWasShown;
        set => GameSaveData.Current.LibraryTutorialWasShown = !value;
    }
}
