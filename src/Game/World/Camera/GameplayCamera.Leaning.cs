using System.Numerics;

namespace Tidemark.Game;

// Lets the camera lean towards something, such as a speaker or a flag, while it goes on following the hero.
public sealed partial class GameplayCamera
{
    private Vector3 _aside;
    private Routine? _leaning;

    /// <summary>Whether the camera shows something beside the hero, or comes back from there.</summary>
    public bool IsLeaning => _leaning is { IsRunning: true };

    /// <summary>Shows a place better for a while. The camera goes on following the hero.</summary>
    /// <param name="place">What is to be seen.</param>
    /// <param name="share">How much of the way there the camera moves, from 0 to 1.</param>
    /// <param name="draw">How far the camera draws back, as a share of its distance to the hero; below 0 it comes nearer.</param>
    /// <param name="inTime">Seconds until the camera is there.</param>
    /// <param name="stayTime">Seconds before the camera goes back.</param>
    public void Lean(Vector3 place, float share, float draw, float inTime, float stayTime, float outTime)
    {
        if (IsAway)
            return;
        var way = (place - _target!.Position) with { Y = 0 };
        StopRoutine(_leaning);
        _leaning = StartRoutine(LeanTo(way * share - Transform.Forward * (_distance * draw), inTime, stayTime, outTime));
    }

    /// <summary>Glides over to a target, and follows it from then on.</summary>
    public void Rejoin(ICameraTarget target, float seconds)
    {
        var place = Transform.Position;
        Target = target;
        StopRoutine(_leaning);
        _aside = place - CalculatePosition(target.Position);
        _leaning = StartRoutine(LeanTo(Vector3.Zero, seconds, 0, 0));
    }

    private IEnumerator<Wait> LeanTo(Vector3 goal, float inTime, float stayTime, float outTime)
    {
        for (var (start, time) = (_aside, 0f); time < inTime;)
        {
            yield return Wait.Frame;
            time += World.Clock.DeltaTime;
            _aside = Vector3.Lerp(start, goal, Ease.InOutSine.At(MathF.Min(time / inTime, 1)));
        }
        yield return Wait.Seconds(stayTime);
        for (var time = 0f; time < outTime;)
        {
            yield return Wait.Frame;
            time += World.Clock.DeltaTime;
            _aside = Vector3.Lerp(goal, Vector3.Zero, Ease.InOutSine.At(MathF.Min(time / outTime, 1)));
        }
    }
}
