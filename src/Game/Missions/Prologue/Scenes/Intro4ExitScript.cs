namespace Tidemark.Game;

/// <summary>The last hall: behind its bars the princess is dragged off into the storm.</summary>
public sealed class Intro4ExitScript : BaseIntroScript
{
    private const float ViewTime = 2;                       // seconds

    [Authored] private Transform _target = null!;
    [Authored] private IntroNPCOctopulusWithPrincess _octopulusWithPrincess = null!;

    protected override IEnumerator<Wait> ScriptCoroutine() => FocusTargetCoroutine(_target, ViewTime, _octopulusWithPrincess.Go);
}
