namespace Tidemark.Game;

/// <summary>A scene that only shows for a moment what matters in it.</summary>
public abstract class IntroViewScript : BaseIntroScript
{
    private const float ViewTime = 1;                       // seconds

    [Authored] private Transform _target = null!;

    protected override IEnumerator<Wait> ScriptCoroutine() => FocusTargetCoroutine(_target, ViewTime);
}
