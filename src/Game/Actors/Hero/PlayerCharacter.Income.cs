namespace Tidemark.Game;

// The hero gets fish and vegetables by the hour, also while the game is closed.
public sealed partial class PlayerCharacter
{
    private const float Hour = 3600;

    private IEnumerator<Wait> CatchRoutine()
    {
        yield return Wait.Frame;
        var bag = _resourceCollector.ResourceStorage;
        var clock = GameSaveData.Current.GetResourceMineContainer(bag.Id);
        var hours = clock.Timer > Hour ? (int)(clock.Timer / Hour) : 0;
        if (hours > 0)
            AddCatch(bag, hours);
        clock.UpdateLastIterationTime(clock.Timer - hours * Hour);
        while (true)
        {
            // However long the bag stays full, only the catch of one hour waits for room.
            while (bag.GetAvailablePlace(ResourceType.Wood) <= 0 || clock.Timer < Hour)
                yield return Wait.Frame;
            clock.UpdateLastIterationTime(0);
            AddCatch(bag, 1);
            yield return Wait.Frame;
        }
    }

    private static void AddCatch(ResourceStorage bag, int hours)
    {
        if (GameplayData.Instance is not { } data)
            return;
        AddCatch(bag, ResourceType.Fish, (int)data.Fisher.Value * hours);
        AddCatch(bag, ResourceType.Vegetable, (int)data.Farmer.Value * hours);
    }

    private static void AddCatch(ResourceStorage bag, ResourceType type, int amount)
    {
        if (amount > 0)
            bag.AddResource(type, amount);
    }
}
