namespace Tidemark.Game;

/// <summary>The arms around the king of the reef. They fall with him.</summary>
public sealed class CthulhuTentacleSet : Component
{
    [Authored] private AIEnemy _cthulhu = null!;
    [Authored] private List<CharacterAnimator> _animators = [];

    protected override void OnCreated() => _cthulhu.Killed += _ => _animators.ForEach(static arm => arm.DoCharacterAction(CharacterAction.Death));

    // If the king was beaten on an earlier visit, his arms are gone, too.
    protected override void OnStarted()
    {
        if (!_cthulhu.SceneObject.IsActive)
            _animators.ForEach(static arm => arm.SceneObject.SetActive(false));
    }
}
