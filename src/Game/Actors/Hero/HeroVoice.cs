namespace Tidemark.Game;

/// <summary>Lets the hero cry out when he is hurt, and when he dies.</summary>
public sealed class HeroVoice : Component
{
    [Authored] private CharacterHealth _health = null!;
    [Authored] private AudioSource _source = null!;
    [Authored] private AudioClip? _hurt;
    [Authored] private AudioClip? _fall;

    protected override void OnEnabled()
    {
        _health.Struck += OnStruck;
        _health.Killed += OnKilled;
    }

    protected override void OnDisabled()
    {
        _health.Struck -= OnStruck;
        _health.Killed -= OnKilled;
    }

    private void OnStruck(DamageSource? attacker)
    {
        if (_health.Value > 0)
            _source.PlayOnce(_hurt);
    }

    private void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint) => _source.PlayOnce(_fall);
}
