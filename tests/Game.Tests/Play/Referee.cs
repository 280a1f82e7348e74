using System.Text.RegularExpressions;

namespace Tidemark.Game.Tests;

/// <summary>Watches over what has to hold whatever the player does, and notes each fault once.</summary>
internal sealed partial class Referee(PlayedLevel level) : IDisposable
{
    private const int TicksBetweenLooks = 15;
    private const int LastPieces = 5;                       // that his task lacks, for which he does not turn back
    private const double LongestFlight = 10;                // seconds until a chest or tool has come to rest
    private const string Market = "shop_screen_convert";

    /// <summary>Where goods come from that are given whole, whatever room the backpack has.</summary>
    private static readonly string[] Gifts = ["intro_1", "fishing_place", "resource_offer", "resource_pack_offer", "static_resource_spawn"];

    private readonly LogCapture _log = new();
    private readonly Dictionary<string, double> _faults = [];
    private readonly HashSet<string> _rewarded = [];
    private readonly Dictionary<Component, double> _lost = [];
    private GameSaveData? _save;
    private int _linesRead;
    private int _experience;
    private int _owed;                                      // coins for the goods that the market has just taken

    /// <summary>Seconds that the referee has watched.</summary>
    public double Time { get; private set; }

    public IEnumerable<string> Faults => _faults.Select(fault => $"After {fault.Value:0} s: {fault.Key}");

    private World World => level.World;
    private ResourceStorageContainer Bag => level.Save.GetStorage(ResourceStorage.PlayerStorageName);

    public void Dispose() => _log.Dispose();

    public void Expect(bool holds, string fault)
    {
        if (!holds)
            _faults.TryAdd(fault, Time);
    }

    /// <summary>To be called after each tick.</summary>
    public void Watch()
    {
        Time += Clock.Step;
        Follow(level.Save);
        if (World.Clock.Frame % TicksBetweenLooks == 0)
            Look();
    }

    public void Look()
    {
        // A crash may have ended the last tick.
        Follow(level.Save);
        for (; _linesRead < _log.Entries.Count; _linesRead++)
            Expect(_log.Entries[_linesRead].Level == LogLevel.Info, _log.Entries[_linesRead].Message);
        LookAtGoods();
        LookAtHero();
        LookAtFinds();
        foreach (var (screen, count) in UIScreenLayout.Screens.CountBy(screen => screen.GetType().Name))
            Expect(count == 1, $"{screen} is open twice.");
        foreach (var text in World.FindAll<Text>().Select(text => text.Value).Concat(World.FindAll<WorldText>().Select(text => text.Value)))
        {
            if (RawText().IsMatch(text))
                Expect(false, $"The player reads '{text}'.");
        }
    }

    /// <summary>A key, a place that nothing has filled, or a number that is none.</summary>
    [GeneratedRegex(@"_key\b|\{[0-5]|NaN|∞|^-\d+:|:-\d")]
    private static partial Regex RawText();

    private void Follow(GameSaveData save)
    {
        if (_save == save)
            return;
        (_save, _experience) = (save, 0);
        _rewarded.Clear();
        save.TutorialCompleted += mission => Expect(_rewarded.Add(mission), $"{mission} was rewarded twice.");
        Bag.ResourceUpdated += OnResourceUpdated;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int before, string source)
    {
        // The diamond that he has dug for comes along in any case.
        if (amount > before && Bag.GetAvailablePlace(type) == 0 && !Gifts.Contains(source) && type != ResourceType.Diamond)
        {
            // Into one that gifts have overfilled still fits what his task lacks.
            var (room, taken) = (Bag.ResourcesLimit + LastPieces - Bag.ResourcesTotal, amount - before);
            Expect(room >= 0 || room + taken < 0, $"The bag runs over with {type} from '{source}'.");
        }
        if (source != Market)
            return;
        if (type == ResourceType.Money)
            Expect(amount - before <= _owed, "The market pays for more than it got.");
        _owed = type != ResourceType.Money && GameSettings.Instance.GetResourceExchangeRate(type) is { } rate ? (before - amount) * rate.Price / rate.Count : 0;
    }

    private void LookAtGoods()
    {
        var (save, goods) = (level.Save, Bag.GetResources());
        Expect(save.GetMoney() >= 0 && save.GetTickets() >= 0 && goods.Values.All(amount => amount >= 0), "The player owns less than nothing.");
        Expect(goods.Sum(part => ResourceStorageContainer.IsZeroPlaceResource(part.Key) ? 0 : part.Value) == Bag.ResourcesTotal, "The bag has miscounted.");
        Expect(save.XP + save.PlayerXP >= _experience, "Experience was lost.");
        _experience = save.XP + save.PlayerXP;
        foreach (var site in World.FindAll<LimitedResourceReceiverBase>().Where(site => site.IsInitialized && !site.IsFull))
            Expect(site.ResourceSets.TrueForAll(part => site.GetLeftAmount(part.Type) >= 0), $"{site.ProductId} took more than its price.");
    }

    private void LookAtHero()
    {
        if (!Location.WasPlayerSpawned || Location.Instance?.PlayerCharacter is not { } hero)
            return;
        var place = hero.Transform.Position;
        Expect(float.IsFinite(place.Length()) && (hero.Agent.IsOnMesh || !hero.Agent.IsActiveAndEnabled), $"The hero has left the land at {place.X:0} {place.Y:0} {place.Z:0}.");
    }

    /// <summary>Notes finds that lie in the sea or behind a wall, where the hero cannot get them.</summary>
    private void LookAtFinds()
    {
        // Through bamboo he cuts his way. In a pause everything hangs where it flew.
        if (World.Clock.IsPaused || Location.Instance is not { IsIsland: true, PlayerCharacter.Agent.IsOnMesh: true } || IslandMissionsSet.Instance?.ResourceEmitters.Any(static source => source is ResourceEmitter { ResourceType: ResourceType.Bamboo }) == true)
        {
            _lost.Clear();
            return;
        }
        var finds = World.FindAll<OfferResource>().Where(chest => chest.GetComponent<BossChestResource>() is null).Cast<Component>().Concat(World.FindAll<ToolResource>()).Concat(World.FindAll<InventoryResource>());
        var outOfReach = finds.Where(find => !Nearest.CanWalkTo(find.Transform.Position)).ToHashSet();
        // One that was taken lies somewhere else the next time.
        foreach (var reached in _lost.Keys.Where(find => !outOfReach.Contains(find)).ToList())
            _lost.Remove(reached);
        foreach (var find in outOfReach)
        {
            if (!_lost.TryAdd(find, Time))
                Expect(Time < _lost[find] + LongestFlight, $"Nobody gets to the {find.SceneObject.Name} at {find.Transform.Position.X:0} {find.Transform.Position.Z:0} in {Location.Instance.LevelName}.");
        }
    }
}
