using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sends the people who walk to the house to different places in front of it.</summary>
public sealed class House : Singleton<House>, IAITarget
{
    [Authored(IsMain = true)] private List<Transform> _targetPoints = [];

    private int _targetPointIndex;

    public Vector3 GetTargetPoint(Transform source)
    {
        var point = _targetPoints[_targetPointIndex].Position;
        _targetPointIndex = (_targetPointIndex + 1) % _targetPoints.Count;
        return point;
    }
}
