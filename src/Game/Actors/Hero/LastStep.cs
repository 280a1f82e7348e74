using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Takes the last step to a tree or rock for the player who has stopped just before it: seen from above, he stands there already.
/// </summary>
public sealed class LastStep : Component
{
    private const float Patience = 0.4f;                    // seconds that he stands there before he looks for one, and from look to look
    private const float ArrowReach = 3;                     // metres to what the arrow points at
    private const float BehindReach = 3.8f;                 // from behind it, where the arrow over a tree hangs over him, too
    private const float GoalReach = 0.5f;                   // and from the arrow's goal to its tree
    private const float Ahead = 60;                         // degrees from his way, like the next
    private const float Beside = 98;                        // to what the arrow points at: he may have come along it, and a step too far

    [Authored(IsMain = true)] private PlayerCharacter _hero = null!;

    private readonly List<BaseResourceEmitter> _sources = [];
    private Vector3 _heading;                               // in which he has come; whoever fights has turned since
    private float _nextLook = float.PositiveInfinity;       // in seconds that he has stood

    protected override void OnUpdate()
    {
        var hands = _hero.ResourceCollector;
        if (Joystick.Instance is { } stick && stick.Direction != Vector2.Zero)
            (_heading, _nextLook) = (_hero.MoveDirection, Patience);
        else if (hands.StandTime > _nextLook)
            Look(hands);
    }

    private void Look(ResourceCollector hands)
    {
        // What lies before him may have to grow back first.
        _nextLook = hands.StandTime + Patience;
        if (hands.HasWorkedHere || Airspace.Current.Business == Business.Fight || FindGoal(hands) is not { } goal || IsServed(hands))
            return;
        _nextLook = float.PositiveInfinity;
        var way = goal.GetStepFor(hands);
        _hero.Go(Vectors.Direction(way), way.Length(), yields: true);
    }

    private BaseResourceEmitter? FindGoal(ResourceCollector hands)
    {
        var arrow = World.Find<HintArrow>() is { } pointer && SeemsToStandAt(pointer.Goal - Transform.Position) ? pointer : null;
        BaseResourceEmitter? near = null;
        _sources.Clear();
        World.FindAll(_sources);
        foreach (var source in _sources)
        {
            var isSought = arrow is not null && Vector3.Distance(arrow.Goal, source.CameraTarget.Position) < GoalReach;
            if (!(isSought || source.Targets.Contains(hands)) || !source.IsStepAheadOf(hands, _heading, isSought ? Beside : Ahead) || !hands.IsFreeFor(source))
                continue;
            if (isSought)
                return source;
            near ??= source;
        }
        return near;
    }

    private static bool SeemsToStandAt(Vector3 way) => way.Length() < (way.Z < -MathF.Abs(way.X) ? BehindReach : ArrowReach);

    /// <summary>He has come for what takes or gives something where he stands.</summary>
    private bool IsServed(ResourceCollector hands) => World.FindAll<ResourceCollectorTrigger>().Exists(place => place.Targets.Contains(hands) && place switch
    {
        LimitedResourceReceiverBase site => site.IsPaidBy(hands),
        ResourceExchangeTrigger or ResourceConverter => true,
        _ => place is not (BaseResourceEmitter or MessageInfoHandler),
    });
}
