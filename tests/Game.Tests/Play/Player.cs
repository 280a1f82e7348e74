using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>
/// Plays as a person does: he looks around, pulls the stick with a finger and taps what he sees. Nothing is given to him, and
/// nothing of the game is called for him.
/// </summary>
/// <param name="tick">Moves the world on, for who wants to watch each tick.</param>
internal sealed partial class Player(PlayedLevel level, Action<World>? tick = null)
{
    private double _lastReward;

    /// <summary>Seconds that he has played, whether or not the game stood still.</summary>
    public double Time { get; private set; }

    /// <summary>The longest time without something new: an island, a mission, land, a building, a better tool, a find, a fallen foe.</summary>
    public (double Seconds, string Until) LongestWait { get; set; }

    private World World => level.World;
    private GameSaveData Save => level.Save;
    private PlayerCharacter Hero => Location.Instance!.PlayerCharacter!;
    private static bool IsHeroThere => Location.WasPlayerSpawned && Location.Instance?.PlayerCharacter is not null;
    private Vector3 Place => Hero.Transform.Position;
    private ResourceStorageContainer Bag => Save.GetStorage(ResourceStorage.PlayerStorageName);
    private static IslandMissionsSet Island => IslandMissionsSet.Instance ?? throw new StrayedException();

    /// <summary>Starts the game: hears the story if there is one, and makes the first move.</summary>
    public void Begin()
    {
        if (!Wait(() => World.Find<LoomAppSplash>() is null, 20))
            throw new StuckException("The first picture never goes.");
        NoteRewards();
        Rest(1);
        WakeUp();
    }

    private void WakeUp()
    {
        Steer(Vector2.UnitY);
        if (!Wait(() => level.Game.IsLevelRunning, 30))
            throw new StuckException($"The hero does not wake up. {this}");
        LetGo();
        foreach (var site in IslandMissionsSet.Instance?.Receivers ?? [])
            site.Full += () => Reward(site.ProductId);
    }

    /// <summary>Stands still until something has happened; false when it has not after so many seconds.</summary>
    public bool Wait(Func<bool> isDone, float seconds)
    {
        for (var end = Time + seconds; Time < end && !isDone();)
            Tick();
        return isDone();
    }

    /// <summary>Stands in the level until something has happened, whatever comes up meanwhile.</summary>
    public bool Stand(Func<bool> isDone, float seconds)
    {
        for (var end = Time + seconds; !IsHeroThere || Time < end && !isDone();)
        {
            if (!Attend())
                Tick();
        }
        return isDone();
    }

    /// <summary>Stands there and looks at the island.</summary>
    public void Rest(float seconds) => Stand(() => false, seconds);

    private void Pause(float seconds) => Wait(() => false, seconds);

    /// <summary>What he holds, where he stands and what he is after.</summary>
    public override string ToString()
    {
        if (!IsHeroThere)
            return $"After {Time:0} s he is on his way to {Level}.";
        var mission = MissionsManager.Instance?.CurrentMission;
        var goods = string.Join(' ', Bag.GetResources().Where(part => part.Value > 0).Select(part => $"{part.Value} {part.Key}"));
        var screens = string.Join(' ', UIScreenLayout.Screens.Select(screen => screen.GetType().Name));
        return $"After {Time:0} s he plays {mission?.Id} ({mission?.Condition?.CurrentValue} of {mission?.Condition?.TargetValue}) at {Place.X:0.0} {Place.Z:0.0} in {Level} with {Hero.Health.Value} health, {Save.GetMoney()} coins, {Save.GetCurrency((int)Currency.Gold)} gold, "
            + $"in the bag {goods} of {Bag.ResourcesLimit}; open: {screens}.";
    }

    /// <inheritdoc cref="Stand"/>
    private void Expect(Func<bool> isDone, float seconds, string complaint)
    {
        if (!Stand(isDone, seconds))
            throw new StuckException($"{complaint} {this}");
    }

    private void Tick()
    {
        if (tick is null)
            World.Tick();
        else
            tick(World);
        Time += Clock.Step;
        if (Time <= _missionEnd)
            return;
        _missionEnd = double.PositiveInfinity;
        throw new StuckException($"The mission takes too long. {this}");
    }

    private void NoteRewards()
    {
        _lastReward = Time;
        var save = Save;
        save.TutorialCompleted += Reward;
        save.UpgradeApplied += type => Reward($"{type}");
        save.UpgradeUnlocked += type => Reward($"{type}");
        save.InventoryItemCollected += (item, _) => Reward(item.ID);
        save.EnemyKilled += () => Reward("a fallen foe");
    }

    private void Reward(string what)
    {
        if (Time - _lastReward > LongestWait.Seconds)
            LongestWait = (Time - _lastReward, what);
        _lastReward = Time;
    }
}
