namespace Tidemark.Game;

/// <summary>The cave of bones: halfway through, the hero sees how the princess is dragged on.</summary>
public sealed class Intro2Script : BaseIntroScript
{
    private const float ViewTime = 3;                       // seconds
    private const float CallDelay = 0.5f;                   // seconds; short, as the princess is soon gone

    [Authored] private Transform _target = null!;
    [Authored] private PlayerActionTrigger _actionTrigger = null!;
    [Authored] private IntroNPCOctopulusWithPrincess _octopulusWithPrincess = null!;

    [Authored] private MessageHandler _princess = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        _actionTrigger.Triggered += _ =>
        {
            FinishTask();
            _octopulusWithPrincess.Go();
            StartRoutine(Call());
            StartRoutine(FocusTargetCoroutine(_target, ViewTime));
        };
    }

    private IEnumerator<Wait> Call()
    {
        yield return Wait.Seconds(CallDelay);
        _princess.ShowMassage();
    }

    protected override IEnumerator<Wait> ScriptCoroutine()
    {
        yield return Wait.Frame;
    }
}
