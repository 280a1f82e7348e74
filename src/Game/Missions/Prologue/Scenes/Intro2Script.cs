namespace Tidemark.Game;

/// <summary>The cave of bones: halfway through, the hero sees how the princess is dragged on.</summary>
public sealed class Intro2Script : BaseIntroScript
{
    private const float ViewTime = 3;                       // seconds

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
            StartRoutine(FocusTargetCoroutine(_target, ViewTime, () => _princess.ShowMassage()));
        };
    }

    protected override IEnumerator<Wait> ScriptCoroutine()
    {
        yield return Wait.Frame;
    }
}
