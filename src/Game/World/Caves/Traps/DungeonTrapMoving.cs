namespace Tidemark.Game;

/// <summary>Moves a trap to and fro between two places.</summary>
public sealed class DungeonTrapMoving : Component
{
    [Authored] private RigidBody _trap = null!;
    [Authored] private Transform _from = null!;
    [Authored] private Transform _to = null!;
    [Authored] private float _speed = 1;            // metres a second

    protected override void OnStarted() => StartRoutine(Run());

    private IEnumerator<Wait> Run()
    {
        while (true)
        {
            yield return Wait.For(DungeonMotion.Move(_trap, _from, _to, _speed));
            yield return Wait.For(DungeonMotion.Move(_trap, _to, _from, _speed));
        }
    }
}
