namespace Tidemark.Game;

/// <summary>Lets the player choose between two saves. The result is true for the cloud save.</summary>
public sealed class SaveSelectionScreen : PopupScreen<SaveSelectionScreen, SaveSelectionScreen.Input, bool>
{
    [Authored] private SavePreview _laterSavePreview = null!;
    [Authored] private SavePreview _earlierSavePreview = null!;
    [Authored] private LoomButton _laterSaveSelectionButton = null!;
    [Authored] private LoomButton _earlierSaveSelectionButton = null!;

    public sealed record Input(SavePreview.Data LocalSave, SavePreview.Data CloudSave);

    protected override bool PausesGame => true;

    /// <summary>The back button does nothing here: the player must choose a save.</summary>
    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => args.Suppress();

    protected override void OnLoaded(Input parameters)
    {
        HiddenTutorial.Current.Hide(this);
        var (later, earlier) = (parameters.CloudSave, parameters.LocalSave);
        if (IsLater(earlier, later))
            (later, earlier) = (earlier, later);
        _laterSavePreview.Initialize(later);
        _earlierSavePreview.Initialize(earlier);
        _laterSaveSelectionButton.OnClick += () => Close(later.IsCloud);
        _earlierSaveSelectionButton.OnClick += () => SaveSelectionWarningScreen.Show(isAccepted =>
        {
            if (isAccepted)
                Close(earlier.IsCloud);
        });
        base.OnLoaded(parameters);
    }

    protected override void OnDisabled()
    {
        HiddenTutorial.Current.Release(this);
        base.OnDisabled();
    }

    private static bool IsLater(SavePreview.Data save, SavePreview.Data other) =>
        save.IslandLevel != other.IslandLevel ? save.IslandLevel > other.IslandLevel : save.CreateTime > other.CreateTime;
}
