namespace Tidemark.Game;

/// <summary>The king's ship, which takes the princess away.</summary>
public sealed class Intro5PirateShip : Component
{
    [Authored] private float _time = 14;                    // seconds until the ship is out of sight

    public void SetDestination(Transform target)
    {
        // The waves would bring the ship back to the place where it rides at anchor.
        if (TryGetComponent<Bobbing>(out var bobbing))
            bobbing.Enabled = false;
        Transform.LookAlong((target.Position - Transform.Position) with { Y = 0 }, System.Numerics.Vector3.UnitY);
        Transform.MoveTo(target.Position with { Y = Transform.Position.Y }, _time).SetEase(Ease.InQuad).OnCompleted(() => SceneObject.SetActive(false));
    }
}
