using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the hero make room for what comes up where he stands, such as a felled tree that grows again.</summary>
public sealed class StepAside : Component
{
    [Authored(IsMain = true)] private PlayerCharacter _hero = null!;

    private bool _wasInside;

    protected override void OnUpdate()
    {
        var isInside = _hero.Agent.IsInObstacle(out var way);
        // Only once, or the hero would tremble in a spot that is too narrow.
        if (isInside && !_wasInside && _hero.MoveDirection == Vector3.Zero)
            _hero.Go(Vectors.Direction(way), way.Length(), yields: true);
        _wasInside = isInside;
    }
}
