namespace Tidemark.Game;

/// <summary>Sends a foe to a storage or mine with goods, where it waits until they are gone. In the game itself no foe does that.</summary>
public sealed class TestRaid : ResourceCollectorTrigger
{
    [Authored(IsMain = true)] private AIEnemy _thief = null!;

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (!_thief.IsAlive())
            return;
        _thief.StopBehaviourRoutine();
        _thief.StartRoutine(_thief.LootStorages());
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        if (_thief.IsAlive())
            _thief.RestartBehaviourRoutine();
    }
}
