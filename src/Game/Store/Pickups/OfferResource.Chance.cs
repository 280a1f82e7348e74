namespace Tidemark.Game;

// When a chest may jump out of a tree or rock that the hero strikes.
public sealed partial class OfferResource
{
    private const int LeastRoom = 10;                       // percent of the backpack that should be free, as a golden tool brings in a lot

    /// <summary>Whether a chest with a tool jumps out at the next opportunity, instead of by chance.</summary>
    public static bool ForceCreateTool { get => State.IsForced; set => State.IsForced = value; }

    /// <summary>Whether there is no unopened chest of any kind.</summary>
    public static bool HasNoInstances => State.Present == 0;

    private static OfferState State => World.Current.State<OfferState>();

    /// <summary>Whether a chest jumps out now. This also depends on chance.</summary>
    /// <param name="force">Whether to leave out chance and some of the conditions.</param>
    public static bool CanCreate(ResourceCollector collector, OfferResourceType type, bool force)
    {
        if (!collector.IsPlayer || !HasNoInstances || !force && IsTooEarly || type == OfferResourceType.Tool && (HasTool || !force && !HasRoom || !NewOffer.MayCome(nameof(ToolOfferResourceAction))))
            return false;
        // No chest jumps out in a level that cannot show the screen of its offer, nor while another offer is open.
        if (OfferScreenConroller.Instance is not { HasActiveOfferScreen: false })
            return false;
        if (!force && World.Current.Random.Range(1, 100) >= GameSettings.Instance.GetOfferDropChance(type))
            return false;
        // A chest with a tool needs free ground. Beside a building site, its screen would open for a hero who only wants to pay there.
        return type != OfferResourceType.Tool || Location.Instance?.PlayerCharacter is not { } hero || ChestPlace.HasRoom(hero);
    }

    private static bool HasTool => PlayerActiveBoostController.Instance is { } offered && offered.HasActive() || PlayerBoostController.Instance is { CanCreate: false };

    private static bool HasRoom => GameSaveData.Current.Backpack is var bag && (bag.ResourcesLimit - bag.ResourcesTotal) * 100 >= bag.ResourcesLimit * LeastRoom;

    private static bool IsTooEarly
    {
        get
        {
            var first = GameSettings.Instance.OffersAfterMission;
            State.IsMissionKnown ??= GameSettings.Instance.GetMissionsListFor(GameSaveData.LevelName)?.Missions.Contains(first) == true;
            return State.IsMissionKnown == true && !GameSaveData.Current.WasTutorialCompleted(first);
        }
    }

    private sealed class OfferState
    {
        public int Present { get; set; }
        public bool IsForced { get; set; }

        /// <summary>Whether the main island has the mission after which chests begin to jump out; null until that was looked up.</summary>
        public bool? IsMissionKnown { get; set; }
    }
}
