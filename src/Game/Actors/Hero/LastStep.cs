using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes the hero's last step to a tree, a rock or a mat if he stops just before it: seen from above, he seems to be there already.</summary>
public sealed partial class LastStep : Component
{
    private const float Pause = 0.2f;                       // seconds between two searches for a tree or a mat
    private const float ArrowReach = 3.8f;                  // metres; from farther away the hero takes no last step to the tree that the arrow shows
    private const float BesideReach = 3;                    // metres from the hero to the arrow's goal; if it is nearer, the arrow seems to hang over the hero himself
    private const float GoalReach = 0.5f;                   // metres; a tree nearer than this to the arrow's goal is the one that the arrow shows
    private const float Drift = 0.4f;                       // metres; a hero who was moved less than this since he stopped still stands in the same place
    private const float Ahead = 60;                         // degrees from the direction in which the hero came; he does not step to a tree farther to the side
    private const float Beside = 98;                        // degrees; the arrow's goal may lie this far to the side, as the hero may have walked past it by a step

    [Authored(IsMain = true)] private PlayerCharacter _hero = null!;

    private readonly List<BaseResourceEmitter> _sources = [];
    private Vector3 _heading;                               // the direction in which the hero came; zero until the player first steers him
    private Vector3 _stop;                                  // where the player has stopped the hero
    private float _nextLook = float.PositiveInfinity;       // when to search for a tree or a mat again, in seconds since the hero stopped
    private Mission? _task;
    private bool _hasNewTask;                               // the task has changed since the hero stopped

    protected override void OnUpdate()
    {
        var hands = _hero.ResourceCollector;
        var task = MissionsManager.Instance?.CurrentMission;
        if (Joystick.Instance is { } stick && stick.Direction != Vector2.Zero)
        {
            // A stick that has almost sprung back does not move the hero any more.
            if (_hero.MoveDirection != Vector3.Zero)
                _heading = _hero.MoveDirection;
            (_stop, _nextLook, _hasOtherBusiness, _task, _hasNewTask) = (Transform.Position, Pause, false, task, false);
        }
        else if (task != _task && _heading != Vector3.Zero)
            (_nextLook, _task, _hasNewTask) = (hands.StandTime + Pause, task, true);
        else if (hands.StandTime > _nextLook && Eye.IsFree(Attention.Screen))
            Look(hands);
    }

    private void Look(ResourceCollector hands)
    {
        // Perhaps the tree before the hero has still to grow back. So the search is repeated until he can take a step.
        _nextLook = hands.StandTime + Pause;
        // A fight may have moved the hero to something else.
        _hasOtherBusiness |= Vector3.Distance(Transform.Position, _stop) > Drift;
        if (hands.HasWorkedHere || Doings.Current.Business == Business.Fight)
            return;
        var toTree = FindGoal(hands)?.GetStepFor(hands);
        if ((toTree ?? FindStepOntoMat(hands) ?? FindStepFromBetween(hands)) is not { } way)
            return;
        _nextLook = float.PositiveInfinity;
        _hero.Go(Vectors.Direction(way), way.Length(), yields: true, slack: toTree is null ? MatSlack : 1);
    }

    private BaseResourceEmitter? FindGoal(ResourceCollector hands)
    {
        var arrow = World.Find<HintArrow>();
        var way = arrow is null ? Vector3.PositiveInfinity : arrow.Goal - Transform.Position;
        BaseResourceEmitter? near = null;
        _sources.Clear();
        World.FindAll(_sources);
        foreach (var source in _sources)
        {
            var isSought = way.Length() < ArrowReach && Vector3.Distance(arrow!.Goal, source.CameraTarget.Position) < GoalReach;
            if (!(isSought || source.Targets.Contains(hands)) || !source.IsStepAheadOf(hands, _heading, isSought && SeemsToStandAt(way) ? Beside : Ahead) || !hands.IsFreeFor(source))
                continue;
            if (isSought)
                return IsServed(hands, mustStandOnIt: true) ? null : source;
            near ??= source;
        }
        return !_hasNewTask && hands.StandTime > Intent.Halted && near is not null && !IsServed(hands, mustStandOnIt: false) ? near : null;
    }

    /// <summary>Whether the arrow seems to hang over the hero.</summary>
    private static bool SeemsToStandAt(Vector3 way) => way.Length() < BesideReach || way.Z < -MathF.Abs(way.X);

    /// <summary>Whether the hero has come to a place that serves him where he stands.</summary>
    /// <param name="mustStandOnIt">Whether a place counts only if the hero stands on its ground, and not if he merely touches it.</param>
    private bool IsServed(ResourceCollector hands, bool mustStandOnIt) => Visit.Current.IsAtPlace(hands) || World.FindAll<ResourceCollectorTrigger>().Exists(place => place.Targets.Contains(hands) && place switch
    {
        LimitedResourceReceiverBase site => site.IsPaidBy(hands),
        BaseResourceEmitter or MessageInfoHandler and not (ResourceExchangeTrigger or ResourceConverter) => false,
        _ => !mustStandOnIt || Visit.IsOn(hands, place),
    });
}
