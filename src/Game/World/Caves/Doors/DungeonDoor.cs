namespace Tidemark.Game;

/// <summary>A door that opens and closes with its button.</summary>
public sealed class DungeonDoor : Component
{
    private const float FocusTime = 1;              // seconds

    [Authored] private NavObstacle _obstacle = null!;
    [Authored] private DungeonDoorView _view = null!;
    [Authored] private bool _focusCameraOnOpen;

    public bool IsOpened { get; private set; }

    public void Open(bool opened)
    {
        if (IsOpened == opened)
            return;
        if (opened && _focusCameraOnOpen && GameplayCamera.Instance is { } camera)
            camera.FocusTarget(this, Transform, 0, FocusTime, focused: () => Switch(true));
        else
            Switch(opened);
    }

    protected override void OnCreated() => _obstacle.Enabled = true;

    private void Switch(bool opened)
    {
        _obstacle.Enabled = !opened;
        IsOpened = opened;
        _view.Open(opened);
    }
}
