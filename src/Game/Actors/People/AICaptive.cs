using System.Numerics;

namespace Tidemark.Game;

/// <summary>A prisoner of a cave. Once he is free, he runs for the ladder.</summary>
public sealed class AICaptive : AICharacter<AICaptive, int>
{
    private const float LandTime = 0.4f;                    // seconds
    private const float ThanksTime = 1.2f;
    private const float ThanksDistance = 3.5f;              // metres that the captive runs before he thanks the hero
    private const float HeadHeight = 2.6f;
    private const float ClimbTime = 2.6f;
    private const float ClimbHeight = 10.2f;                // metres; at this height on the ladder the daylight hides the captive
    private const float FarSize = 0.5f;                     // the captive's size at the top of the ladder; otherwise he would seem to grow as he comes nearer to the camera

    [Authored] private Transform _middle = null!;           // the captive hangs head down in a cocoon, and turns about this point to land on his feet
    [Authored] private Model _body = null!;

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        _middle.LocalTurnTo(Vector3.Zero, LandTime);
        yield return Wait.Seconds(LandTime);
        if (World.FindAll<CaveGate>().Find(static gate => !gate.IsExit) is { } ladder)
        {
            var start = Transform.Position;
            Animator.GetAnimator.SetTrigger("Resist");      // both arms in the air
            var run = StartRoutine(MoveTowards(ladder.Transform.Position));
            yield return Wait.Until(() => !run.IsRunning || Vector3.Distance(start, Transform.Position) > ThanksDistance);
            yield return Wait.For(Thank());
            yield return Wait.Until(() => !run.IsRunning || !_body.IsVisible);
            if (!run.IsRunning)
                yield return Wait.For(Climb(ladder.Transform));
        }
        World.Destroy(SceneObject);
    }

    // On the ladder the captive's legs go on walking.
    protected override void UpdateAnimationSpeed()
    {
        if (NavMeshAgent.Enabled)
            base.UpdateAnimationSpeed();
        else
            Animator.SetDirection(Transform.Forward);
    }

    private IEnumerator<Wait> Thank()
    {
        NavMeshAgent.IsStopped = true;
        if (Location.Instance?.PlayerCharacter is { } hero)
            LookAt(hero);
        Animator.DoCharacterAction(CharacterAction.Happy);
        Emoji.Create(EmojiGroup.Joy, Transform.Position + HeadHeight * Vector3.UnitY).Follow(Transform);
        yield return Wait.Seconds(ThanksTime);
        Animator.GetAnimator.SetTrigger("Resist");
        NavMeshAgent.IsStopped = false;
    }

    private IEnumerator<Wait> Climb(Transform ladder)
    {
        NavMeshAgent.Enabled = false;
        Transform.Position = ladder.Position - 0.3f * Vector3.UnitZ;
        Transform.Rotation = Quaternion.Identity;
        Transform.MoveTo(Transform.Position + ClimbHeight * Vector3.UnitY, ClimbTime);
        Transform.ScaleTo(FarSize, ClimbTime);
        yield return Wait.Seconds(ClimbTime);
    }
}
