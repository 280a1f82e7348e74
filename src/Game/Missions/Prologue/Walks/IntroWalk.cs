using System.Numerics;

namespace Tidemark.Game;

/// <summary>How people walk in the prologue: straight to their goal, whatever stands there.</summary>
internal static class IntroWalk
{
    private const string Direct = "Direct";                 // the parameter of the animation that moves the legs
    private const float Speed = 3;                          // metres a second

    public static IEnumerator<Wait> Go(Transform walker, Transform goal, params Animator[] figures)
    {
        SetLegs(figures, 1);
        var (start, end) = (walker.Position, goal.Position with { Y = walker.Position.Y });
        var distance = Vector3.Distance(start, end);
        walker.LookAlong(end - start, Vector3.UnitY);
        for (var way = 0f; way < distance; way += Speed * walker.World.Clock.DeltaTime)
        {
            walker.Position = Vector3.Lerp(start, end, way / distance);
            yield return Wait.Frame;
        }
        walker.Position = end;
        yield return Wait.Frame;
    }

    private static void SetLegs(Animator[] figures, float pace)
    {
        foreach (var figure in figures)
            figure.SetFloat(Direct, pace);
    }
}
