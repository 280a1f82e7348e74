namespace Tidemark.Game;

/// <summary>A scene of the prologue in which the camera only shows one place at the start.</summary>
public abstract class IntroViewScript : BaseIntroScript
{
    private const float ViewTime = 1;                       // seconds

    [Authored] private Transform _target = null!;

    protected override IEnumerator<Wait> ScriptCoroutine() => FocusTargetCoroutine(_target, ViewTime);
}
