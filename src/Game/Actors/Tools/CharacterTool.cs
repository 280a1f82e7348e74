namespace Tidemark.Game;

/// <summary>A tool in the hand of a character.</summary>
public sealed partial class CharacterTool : Component
{
    private const float TrailTime = 1;          // seconds

    [Authored(IsMain = true)] private CharacterAction _characterAction;
    [Authored] private List<CharacterAction> _additionalActions = [];                   // other actions that show the tool
    [Authored] private CharacterAction _characterWalkingState = CharacterAction.None;   // how the character walks with the tool
    [Authored] private float _characterActionTime;                                      // seconds from the start of the action to the blow
    [Authored] private BaseCharacterAttack? _characterAttack;
    [Authored] private List<Trail> _trailRenderers = [];
    [Authored] private bool _dontSelect;                                                // the tool is seen, but never counts as the one in hand

    private float _characterActionTimeMultiplier = 1;
    private Routine? _trailRoutine;

    public CharacterAction CharacterAction => _characterAction;
    public CharacterAction CharacterWalkingState => _characterWalkingState;
    public bool DontSelect => _dontSelect;
    public float CharacterActionTime => _characterActionTime * _characterActionTimeMultiplier;

    /// <summary>The trails of the tool. Weapons add their own.</summary>
    public List<Trail> TrailRenderers => _trailRenderers;

    public void SetActionTimeMultiplier(float multiplier) => _characterActionTimeMultiplier = multiplier;

    public bool Select(CharacterAction action)
    {
        var serves = action == _characterAction || _additionalActions.Contains(action);
        SceneObject.SetActive(serves);
        if (!serves)
            return false;
        _characterAttack?.StartAttackTime = _characterActionTime;
        if (_trailRenderers.Count > 0 && SceneObject.IsActiveInHierarchy)
        {
            _trailRoutine?.Stop();
            _trailRoutine = StartRoutine(ShowTrail());
        }
        return true;
    }

    public void EnableTrail(bool value)
    {
        foreach (var trail in _trailRenderers)
            trail.IsEmitting = value;
    }

    protected override void OnCreated() => EnableTrail(false);

    private IEnumerator<Wait> ShowTrail()
    {
        EnableTrail(true);
        yield return Wait.Seconds(TrailTime);
        EnableTrail(false);
    }
}
