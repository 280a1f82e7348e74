using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shallow running water. The hero wades through it, and it foams around his feet.</summary>
public sealed class Shallows : Component
{
    [Authored] private List<Vector3> _course = [];          // points on the surface of the water, from bend to bend
    [Authored] private float _reach = 1;                    // metres to each side of the course
    [Authored] private float _depth = 0.2f;
    [Authored] private Transform _foam = null!;

    protected override void OnUpdate()
    {
        if (Location.Instance?.PlayerCharacter is not { } hero)
            return;
        var isWading = IsIn(Transform.InverseTransformPoint(hero.Transform.Position));
        if (isWading == _foam.SceneObject.IsActive)
            return;
        _foam.SceneObject.SetActive(isWading);
        hero.GetComponentInChildren<BodySway>()?.Depth = isWading ? _depth : 0;
    }

    private bool IsIn(Vector3 feet)
    {
        for (var i = 1; i < _course.Count; i++)
        {
            var (from, to) = (_course[i - 1], _course[i]);
            var surface = (feet with { Y = from.Y }).ClosestPointOnLine(from, to);
            if (Vector2.Distance(new Vector2(feet.X, feet.Z), new Vector2(surface.X, surface.Z)) > _reach)
                continue;
            _foam.LocalPosition = feet with { Y = surface.Y };
            return true;
        }
        return false;
    }
}
