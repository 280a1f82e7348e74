namespace Tidemark.Game;

/// <summary>Heals the hero slowly once nothing has hurt him for a while. In the kraken's arena he has a fountain instead.</summary>
public sealed class Recovery : Component
{
    private const float Calm = 6;           // seconds from the hero's last wound until he begins to heal
    private const float FullTime = 12;      // seconds from nothing to full health

    [Authored] private CharacterHealth _health = null!;

    private float _lastValue;
    private float _calmTime;

    protected override void OnUpdate()
    {
        _calmTime = _health.Value < _lastValue ? 0 : _calmTime + World.Clock.DeltaTime;
        if (_calmTime > Calm && _health is { Alive: true } && !_health.IsHealthFull() && Location.Instance is not { BossZone: true })
            _health.Value += _health.InitialValue * World.Clock.DeltaTime / FullTime;
        _lastValue = _health.Value;
    }
}
