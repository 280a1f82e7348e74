using System.Numerics;

namespace Tidemark.Game;

/// <summary>A farmer who walks from one of his places to another.</summary>
public sealed class AIFarmer : AICharacter<AIFarmer, int>
{
    private const float TurnTime = 0.25f;                   // seconds

    private static readonly MinMax Pause = new(4, 5);

    [Authored(IsMain = true)] private Transform[] _points = [];         // each also gives the direction in which the farmer looks there

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        while (true)
        {
            var point = _points.GetRandom();
            yield return Wait.For(MoveTowards(point.Position));
            for (var share = 0f; share < 1;)
            {
                share += World.Clock.DeltaTime / TurnTime;
                Transform.Rotation = Quaternion.Slerp(Transform.Rotation, point.Rotation, Math.Min(share, 1));
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(World.Random.Range(Pause));
        }
    }
}
