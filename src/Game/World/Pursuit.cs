using System.Numerics;

namespace Tidemark.Game;

/// <summary>How near the hero has come to the tree or rock to which he is led. If he then walks away from it, he is not on his way there any more.</summary>
internal sealed class Pursuit
{
    private const float Away = 3;                           // metres on foot

    private Vector3 _goal;                                  // not the tree itself, or its level would stay in memory after the hero has left it
    private float _least;

    public bool IsGivenUp(Transform goal)
    {
        var way = Nearest.MeasureWay(goal.Position);
        _least = goal.Position == _goal ? MathF.Min(_least, way) : way;
        _goal = goal.Position;
        return way > _least + Away;
    }
}
