using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps things that float over the island, such as cards and signs, from lying on each other.</summary>
public sealed partial class Airspace
{
    private const float Below = 0.8f;                       // metres below the hero's feet: room for his health bar
    private const float Above = 1.75f;
    private const float Aside = 0.5f;
    private const float GoalReach = 1;                      // metres; a site so near to the arrow's goal is the one to which the arrow points

    private readonly List<AirPlace> _places = [];
    private long _tick = -1;
    private (long Tick, Rect Room) _headline;
    private Rect _heroRoom;

    public static Airspace Current
    {
        get
        {
            var air = World.Current.State<Airspace>();
            air.LookAround();
            return air;
        }
    }

    /// <summary>The site whose price the player should see now.</summary>
    public LimitedResourceReceiverBase? Site { get; private set; }

    /// <summary>Where the hero stands on the screen, with some room around him.</summary>
    public Rect HeroRoom => _heroRoom;

    /// <summary>The room that a card must leave free for the hero. It includes the words over his head if the card hangs at their height.</summary>
    /// <param name="place">Where the card would hang.</param>
    public Rect GetHeroRoom(in Rect place)
    {
        var head = new Rect(_heroRoom.Min, _heroRoom.Max + Vector2.UnitY * Aside * Metre);
        foreach (var other in _places)
        {
            if (other.IsTaken && other.Rank is AirRank.Tip or AirRank.Speech && other.Room.Overlaps(head) && place.Min.Y < other.Room.Max.Y && place.Max.Y > other.Room.Min.Y)
                return new Rect(Vector2.Min(_heroRoom.Min, other.Room.Min), Vector2.Max(_heroRoom.Max, other.Room.Max));
        }
        return _heroRoom;
    }

    /// <summary>How many pixels wide a metre is where the hero stands.</summary>
    public float Metre { get; private set; } = 1;

    /// <summary>Null while no level shows the hero.</summary>
    public PlayerCharacter? Hero { get; private set; }

    public void Add(AirPlace place) => _places.Add(place);

    public void Remove(AirPlace place)
    {
        place.IsTaken = false;
        _places.Remove(place);
    }

    /// <summary>Notes that a headline of the <see cref="Announcer"/> takes this room in this tick.</summary>
    public void NoteHeadline(in Rect room) => _headline = (_tick, room);

    /// <summary>Whether a headline of the <see cref="Announcer"/> overlaps the room.</summary>
    public bool HasHeadline(in Rect room) => _headline.Tick >= _tick - 1 && room.Overlaps(_headline.Room);

    /// <summary>Whether a small window that the player has opened overlaps the room.</summary>
    public bool HasWindow(in Rect room) => Has(AirRank.Window, room);

    /// <summary>Whether a chest that the player has not opened is seen in the room.</summary>
    public static bool HasChest(in Rect room)
    {
        if (World.Current.Find<OfferResourceFactory>() is not { ActiveProducts: var chests } || World.Current.Find<IGameplayCamera>() is not { Camera: var camera })
            return false;
        for (var i = 0; i < chests.Count; i++)
        {
            var seen = camera.WorldToScreen(chests[i].Transform.Position + Vector3.UnitY / 2);
            if (!chests[i].WasCollected && room.Contains(new Vector2(seen.X, seen.Y)))
                return true;
        }
        return false;
    }

    /// <summary>Whether somebody's words or a headline of the <see cref="Announcer"/> overlap the room.</summary>
    public bool HasSpeech(in Rect room) => Has(AirRank.Speech, room);

    private bool Has(AirRank rank, in Rect room)
    {
        foreach (var place in _places)
        {
            if (place.Rank == rank && place.IsTaken && room.Overlaps(place.Room))
                return true;
        }
        return false;
    }

    /// <summary>Whether a thing can be shown at this place. Otherwise it has to give way to the hero or to another thing.</summary>
    /// <param name="besideHero">Whether the place may cover the hero.</param>
    public bool HasRoom(AirPlace place, bool besideHero = false)
    {
        var room = place.Room;
        if (!besideHero && Hero is not null && room.Overlaps(_heroRoom))
            return false;
        // The numbers that count gathered goods never hide each other, as they stand in rows.
        var isEarlier = place.Rank != AirRank.Gain;
        foreach (var other in _places)
        {
            if (other == place)
                isEarlier = false;
            else if (other.IsTaken && (other.Rank > place.Rank || other.Rank == place.Rank && isEarlier) && room.Overlaps(other.Room))
                return false;
        }
        return true;
    }

    /// <summary>Pixels that a sign may go to either side before it seems to belong to a neighbour.</summary>
    public (float West, float East) FindLeeway(AirPlace sign)
    {
        var (west, east, home) = (float.PositiveInfinity, float.PositiveInfinity, sign.Home);
        foreach (var other in _places)
        {
            var next = other.Home;
            if (other == sign || other.Rank != AirRank.Sign || next.Max.Y < home.Min.Y || next.Min.Y > home.Max.Y)
                continue;
            var half = (next.Center.X - home.Center.X) / 2;
            if (half > 0)
                east = MathF.Min(east, MathF.Min(half, next.Min.X - home.Max.X));
            else
                west = MathF.Min(west, MathF.Min(-half, home.Min.X - next.Max.X));
        }
        return (west, east);
    }

    /// <summary>Finds the hero and the site anew, once in each tick.</summary>
    private void LookAround()
    {
        var world = World.Current;
        if (_tick == world.Clock.Frame)
            return;
        _tick = world.Clock.Frame;
        (_nearestButton, _nextNearest, _leastEffort) = (_nextNearest, null, float.PositiveInfinity);
        (_buttons, _nextButtons) = (_nextButtons, _buttons);
        _nextButtons.Clear();
        Hero = world.Find<IGameplayCamera>() is null ? null : Doings.Current.Hero;
        Site = null;
        if (Hero is null)
            return;
        MeasureHero(Hero, world.Find<IGameplayCamera>()!.Camera);
        // While the camera shows the player a place, he sees the price there, and not the one beside the hero.
        Site = GameplayCamera.Instance is { IsShowing: true } camera ? FindShownSite(camera) : Doings.Current.Site;
    }

    /// <summary>The site that the camera shows to the player: the one below the arrow.</summary>
    private LimitedResourceReceiverBase? FindShownSite(GameplayCamera camera)
    {
        if (World.Current.Find<HintArrowFactory>()?.ActiveProducts is not [var arrow, ..])
            return null;
        // A player who asks where stone is found shall see the rock, not the price beside it.
        if (camera.ShownPlace is { IsDestroyed: false } shown && shown.GetComponentInParent<BaseResourceEmitter>() is not null)
            return null;
        foreach (var site in Doings.Current.Sites)
        {
            if (site.IsLockedByTutorial && ((site.Transform.Position - arrow.Goal) with { Y = 0 }).Length() < GoalReach)
                return camera.IsInPicture(site.Transform.Position, GameplayCamera.ClearRim) ? site : null;
        }
        return null;
    }

    private void MeasureHero(PlayerCharacter hero, Camera camera)
    {
        var (feet, side) = (camera.WorldToScreen(hero.Transform.Position), camera.WorldToScreen(hero.Transform.Position + Vector3.UnitX));
        Metre = MathF.Max(side.X - feet.X, 1);
        _heroRoom = new Rect(new Vector2(feet.X - Aside * Metre, feet.Y - Below * Metre), new Vector2(feet.X + Aside * Metre, feet.Y + Above * Metre));
    }
}
