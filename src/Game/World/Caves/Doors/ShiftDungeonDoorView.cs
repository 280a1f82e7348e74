namespace Tidemark.Game;

/// <summary>A door that slides.</summary>
public sealed class ShiftDungeonDoorView : DungeonDoorView
{
    [Authored] private Transform _mesh = null!;
    [Authored] private Transform _closed = null!;
    [Authored] private Transform _opened = null!;
    [Authored] private float _time = 1;             // seconds

    private Routine? _openCoroutine;

    public override void Open(bool opened) => Open(opened ? _opened : _closed);

    public void Open(Transform target)
    {
        _openCoroutine?.Stop();
        _openCoroutine = StartRoutine(DungeonMotion.Approach(_mesh, target, _time));
        FeedbacksLibrary.Instance?.DoorOpen.Play();
    }
}
