using System.Numerics;

namespace Tidemark.Game;

/// <summary>A creature, or something else that can be struck down, such as a barrel. <typeparamref name="TEntity"/> is its own class.</summary>
public abstract class AIEntity<TEntity, TType> : TypedFactoryProduct<TType>, IAITarget where TEntity : AIEntity<TEntity, TType>
{
    [Authored] private CharacterHealth? _health;

    private readonly List<Routine> _internalRoutines = [];

    /// <summary>The listeners stay when the entity goes back to its pool. A listener for only one death must unsubscribe.</summary>
    public event Action<TEntity>? Killed;

    public CharacterHealth? Health => _health;

    public abstract Vector3 GetTargetPoint(Transform source);

    /// <summary>Runs a behaviour as long as a condition holds. If the behaviour ends earlier, this still waits until the condition no longer holds.</summary>
    public IEnumerator<Wait> Conditional(Func<bool> condition, Func<IEnumerator<Wait>> enumerator)
    {
        if (condition())
        {
            var behaviour = StartRoutine(enumerator());
            _internalRoutines.Add(behaviour);
            do
                yield return Wait.Frame;
            while (condition());
            _internalRoutines.Remove(behaviour);
            behaviour.Stop();
        }
        yield return Wait.Frame;
    }

    public void StopInternalRoutines()
    {
        foreach (var behaviour in _internalRoutines)
            behaviour.Stop();
        _internalRoutines.Clear();
    }

    protected override void OnCreated()
    {
        if (_health is null)
            return;
        _health.Attacked += OnAttacked;
        _health.Killed += OnKilled;
    }

    protected override void OnDestroyed() => StopAllRoutines();

    protected virtual void OnAttacked(DamageSource? attacker) { }

    /// <param name="attacker">Null for most traps.</param>
    /// <param name="respawnAtNearestPoint">Whether the hero revives at the nearest point made for it, and not where he fell.</param>
    protected virtual void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint) => Killed?.Invoke((TEntity)this);
}
