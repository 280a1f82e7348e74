using System.Numerics;

namespace Tidemark.Game;

/// <summary>Gives people who walk to the house different places in front of it. At present nobody walks there.</summary>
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
