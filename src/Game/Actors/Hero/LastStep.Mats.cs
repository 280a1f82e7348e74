using System.Numerics;

namespace Tidemark.Game;

// The last step onto a mat, where something opens or goods change hands.
public sealed partial class LastStep
{
    private const float MatReach = 0.9f;                    // metres at most to the edge of a mat onto which the hero steps
    private const float LedReach = 1.8f;                    // metres at most to the edge of a mat to which the arrow leads
    private const float MatDepth = 0.3f;                    // metres that the hero steps onto the mat
    private const float AheadOfMat = 40;                    // degrees from the direction in which the hero came; he does not step onto a mat farther to the side, unless the arrow leads there
    private const float ArrowNear = 5;                      // metres; a hero who stops so near to the arrow's goal may be looking for it
    private const float MatSlack = 2;                       // a step onto a mat may take so many times as long as on a free way: the hero may have to pass the post of a bridge
    private const float BetweenMats = 1.2f;                 // metres at most from each mat of a mill to a hero who stands between them

    private bool _hasOtherBusiness;                         // since he stopped, the hero may have found something else to do

    private Vector3? FindStepOntoMat(ResourceCollector hands)
    {
        var isLed = Visit.HasGoalNear(Transform, ArrowNear);
        // A hovering button may belong to the very door to which the arrow leads.
        _hasOtherBusiness |= IsBusy(hands) || !isLed && Eye.IsOn(Attention.Offer);
        // What the hero has done here for an old task does not keep him from the new one.
        var isFree = isLed && _hasNewTask ? Doings.Current.Business == Business.Roam : !_hasOtherBusiness;
        if (!isFree || hands.StandTime < Intent.Waiting || !isLed && hands.StandTime > Intent.Staying || hands.IsGathering || !Eye.IsFree(MomentRank.Claim, Attention.Show))
            return null;
        // While a button is offered, the hero steps only onto a mat close by: he may have stopped for the button.
        var (nearest, least) = (default(Vector3?), isLed && Eye.IsFree(Attention.Offer) ? LedReach : MatReach);
        foreach (var mat in World.FindAll<IMat>())
        {
            var isGoal = mat.IsGoal;
            // A hero who has stopped before a gate does not step into it for a task that came later.
            if (isLed && !isGoal || _hasNewTask && mat is ICarrier || mat.FindWay(hands) is not { } way || way.Length() is not (> 0 and var distance) || distance > least)
                continue;
            // A gate carries the hero away, so he steps only into one that he was heading for.
            var isMeant = mat is ICarrier ? Vectors.IsWithin(_heading, way, Ahead)
                : isGoal && hands.StandTime > Intent.Waiting || Vectors.IsWithin(_heading, way, isGoal ? Beside : AheadOfMat);
            if (isMeant)
                (nearest, least) = (way + Vectors.Direction(way) * MatDepth, distance);
        }
        return nearest;
    }

    /// <summary>The step of a hero who has stopped between the two mats of a mill: he means one of them, wherever he looks.</summary>
    private Vector3? FindStepFromBetween(ResourceCollector hands)
    {
        if (hands.StandTime < Intent.Waiting || Doings.Current.Business != Business.Roam || !Eye.IsFree(MomentRank.Claim, Attention.Show) || World.Find<HoveringPopup>() is not null)
            return null;
        var fields = World.FindAll<ResourceExchangeTrigger>().ConvertAll(field => (Mat: field, Way: Visit.GetWay(hands, field.GetComponent<Collider>()!)));
        fields.RemoveAll(static field => field.Way.Length() > BetweenMats);
        if (!fields.Exists(one => fields.Exists(other => Vector3.Dot(one.Way, other.Way) < 0)) || fields.Exists(static field => field.Way == Vector3.Zero))
            return null;
        fields.RemoveAll(field => field.Mat.FindWay(hands) is null);
        if (fields.Count == 0)
            return null;
        var way = fields.MinBy(field => Visit.IsGoal(field.Mat.Transform) ? -2
            : field.Mat is ResourceSender store && store.Helps(hands) ? -1 : field.Way.Length()).Way;
        return way + Vectors.Direction(way) * MatDepth;
    }

    private bool IsBusy(ResourceCollector hands) => Visit.Current.IsHeldUp || Doings.Current.Business == Business.Pay || _hero.FisherState || IsServed(hands, mustStandOnIt: true);
}
