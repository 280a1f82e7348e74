using System.Numerics;

namespace Tidemark.Game;

// Onto a mat at which something opens, or where he pays, leaves or fetches goods. Who stops there for anything else is left alone until he moves again.
public sealed partial class LastStep
{
    private const float MatReach = 0.9f;                    // metres to its edge, like the next
    private const float LedReach = 1.8f;                    // the same for who waits before the one to which the arrow leads
    private const float MatTouch = 0.45f;
    private const float MatDepth = 0.3f;                    // so far he steps onto it
    private const float AheadOfMat = 40;                    // degrees from his way; who passes its corner wants something else
    private const float ArrowNear = 5;                      // metres to another goal that he may have stopped to look for
    private const float ArrowAtMat = 2;                     // and from a mat to the goal that means it
    private const float BesideField = 1.2f;                 // metres to each of two fields of a mill

    private bool _hasOtherBusiness;                         // since he has stopped

    private Vector3? FindStepOntoMat(ResourceCollector hands)
    {
        var goal = World.Find<HintArrow>()?.Goal ?? Vector3.PositiveInfinity;
        var isLed = Vector3.Distance(goal, Transform.Position) < ArrowNear;
        // A button may hang over the very door to which he is led.
        _hasOtherBusiness |= IsBusy(hands) || !isLed && Eye.IsOn(Attention.Offer);
        if (_hasOtherBusiness || hands.StandTime < Intent.Waiting || !isLed && hands.StandTime > Intent.Staying || hands.IsGathering || !Eye.IsFree(MomentRank.Claim, Attention.Show))
            return null;
        // Who has a button before him waits for nothing else.
        var (nearest, least) = (default(Vector3?), isLed && hands.StandTime > Intent.Staying && Eye.IsFree(Attention.Offer) ? LedReach : MatReach);
        foreach (var mat in World.FindAll<IMat>())
        {
            var isGoal = Vector3.Distance(goal, mat.Transform.Position) < ArrowAtMat;
            if (isLed && !isGoal || mat.FindWay(hands) is not { } way || way.Length() is not (> 0 and var distance) || distance > least)
                continue;
            if (isGoal && hands.StandTime > Intent.Waiting || Vectors.IsWithin(_heading, way, isGoal || distance < MatTouch && IsHidden(mat) ? Beside : AheadOfMat))
                (nearest, least) = (way + Vectors.Direction(way) * MatDepth, distance);
        }
        return nearest;
    }

    /// <summary>
    /// Between the two fields of a mill he means one of them, wherever he looks, and also when he has just built it: the one to which
    /// the arrow leads, that with what his task lacks, or else the nearest at which anything would move.
    /// </summary>
    private Vector3? FindStepFromBetween(ResourceCollector hands)
    {
        if (hands.StandTime < Intent.Waiting || Doings.Current.Business != Business.Roam || !Eye.IsFree(MomentRank.Claim, Attention.Show) || World.Find<HoveringPopup>() is not null)
            return null;
        var fields = World.FindAll<ResourceExchangeTrigger>().ConvertAll(field => (Mat: field, Way: Doorstep.GetWay(hands, field.GetComponent<Collider>()!)));
        fields.RemoveAll(static field => field.Way.Length() > BesideField);
        if (!fields.Exists(one => fields.Exists(other => Vector3.Dot(one.Way, other.Way) < 0)) || fields.Exists(static field => field.Way == Vector3.Zero))
            return null;
        fields.RemoveAll(field => field.Mat.FindWay(hands) is null);
        if (fields.Count == 0)
            return null;
        var goal = World.Find<HintArrow>()?.Goal ?? Vector3.PositiveInfinity;
        var way = fields.MinBy(field => Vector3.Distance(goal, field.Mat.Transform.Position) < ArrowAtMat ? -2
            : field.Mat is ResourceSender store && store.Helps(hands) ? -1 : field.Way.Length()).Way;
        return way + Vectors.Direction(way) * MatDepth;
    }

    private bool IsBusy(ResourceCollector hands) => Doings.Current.Business == Business.Pay || _hero.FisherState || IsServed(hands, isLed: true);

    /// <summary>He stands before it in the picture, and so seems to stand on it.</summary>
    private bool IsHidden(IMat mat) => mat.Transform.Position - Transform.Position is var middle && middle.Z > MathF.Abs(middle.X);
}
