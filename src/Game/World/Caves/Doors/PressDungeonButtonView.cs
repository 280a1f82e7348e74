namespace Tidemark.Game;

/// <summary>A button that sinks.</summary>
public sealed class PressDungeonButtonView : DungeonButtonView
{
    [Authored] private Transform _mesh = null!;
    [Authored] private Transform _notPressed = null!;
    [Authored] private Transform _pressed = null!;
    [Authored] private float _time = 0.3f;          // seconds

    private Routine? _pressCoroutine;

    public override void Press(bool pressed) => Press(pressed ? _pressed : _notPressed);

    public void Press(Transform target)
    {
        _pressCoroutine?.Stop();
        _pressCoroutine = StartRoutine(DungeonMotion.Approach(_mesh, target, _time));
    }
}
