namespace Tidemark.Game;

/// <summary>A person who lives on an island, and swims in water.</summary>
public abstract class AIPerson<TEntity, TType> : AICharacter<TEntity, TType>, ITriggerTarget where TEntity : AIPerson<TEntity, TType>
{
    [Authored] private SceneObject? _swimVfx;

    private bool _fisherState;

    public event Action<ITriggerTarget>? Disabled;

    /// <summary>Whether the person swims.</summary>
    public bool FisherState
    {
        get => _fisherState;
        set
        {
            if (_fisherState == value)
                return;
            _fisherState = value;
            _swimVfx?.SetActive(value);
            Animator.DoCharacterAction(value ? CharacterAction.Swimming : CharacterAction.Walking);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        FisherState = false;
        Disabled?.Invoke(this);
    }
}
