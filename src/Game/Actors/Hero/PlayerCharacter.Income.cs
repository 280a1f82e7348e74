namespace Tidemark.Game;

// With some artifacts and monuments the hero gets fish and vegetables every hour, also while the game is closed.
public sealed partial class PlayerCharacter
{
    private const float Hour = 3600;

    private IEnumerator<Wait> CatchRoutine()
    {
        yield return Wait.Frame;
        var clock = GameSaveData.Current.GetResourceMineContainer(_resourceCollector.ResourceStorage.Id);
        var hours = clock.Timer > Hour ? (int)(clock.Timer / Hour) : 0;
        if (hours > 0)
            AddCatch(hours);
        clock.UpdateLastIterationTime(clock.Timer - hours * Hour);
        while (true)
        {
            // If the bag stays full for several hours, the hero gets only the catch of one hour.
            while (clock.Timer < Hour || _resourceCollector.CountRoomForStray(ResourceType.Fish) <= 0)
                yield return Wait.Frame;
            clock.UpdateLastIterationTime(0);
            AddCatch(1);
            yield return Wait.Frame;
        }
    }

    private void AddCatch(int hours)
    {
        if (GameplayData.Instance is not { } data)
            return;
        AddCatch(ResourceType.Fish, (int)data.Fisher.Value * hours);
        AddCatch(ResourceType.Vegetable, (int)data.Farmer.Value * hours);
    }

    private void AddCatch(ResourceType type, int amount)
    {
        amount = Math.Min(amount, _resourceCollector.CountRoomForStray(type));
        if (amount > 0)
            _resourceCollector.ResourceStorage.AddResource(type, amount);
    }
}
