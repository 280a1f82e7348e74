namespace Tidemark.Game;

/// <summary>Asks once more before the player takes the less advanced of two saves. The result is true when he does.</summary>
public sealed class SaveSelectionWarningScreen : PopupScreen<SaveSelectionWarningScreen, object?, bool>
{
    [Authored] private LoomButton _acceptButton = null!;
    [Authored] private LoomButton _declineButton = null!;

    protected override void OnLoaded(object? parameters)
    {
        _acceptButton.OnClick += () => Close(true);
        _declineButton.OnClick += () => Close(false);
        base.OnLoaded(parameters);
    }
}
