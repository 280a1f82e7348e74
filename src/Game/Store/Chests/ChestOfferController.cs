namespace Tidemark.Game;

/// <summary>Raises an event at regular times. Nothing listens to it, so no chest depends on it.</summary>
public sealed class ChestOfferController : Singleton<ChestOfferController>
{
    private float _cooldownTime;                        // seconds
    private float _timer;

    public event Action? Created;

    protected override void OnCreated() => _cooldownTime = GameSettings.Instance.ChestCooldownTime;

    protected override void OnUpdate()
    {
        _timer += World.Clock.DeltaTime;
        if (_timer <= _cooldownTime)
            return;
        Created?.Invoke();
        _timer -= _cooldownTime;
    }
}
