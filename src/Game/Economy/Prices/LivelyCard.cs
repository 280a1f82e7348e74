using System.Numerics;

namespace Tidemark.Game;

/// <summary>A card over something on the island, such as the price of a site. It opens when the hero comes near. A card that is a sign is also seen from afar.</summary>
public sealed partial class LivelyCard : Component
{
    private const float Stiffness = 190;
    private const float Damping = 19;
    private const float Kick = 1.6f;                        // the card swells for a moment with each payment; this is its speed at the start, in full sizes a second
    private const float AtRest = 0.0005f;
    private const float Least = 0.01f;                      // size and alpha of a hidden card; an alpha of 0 means that the site itself hides its price
    private const float HudGap = 0.5f;                      // metres; a sign far from the hero hides when it is this close to the HUD, where it would look like a button
    private const float KeyRoom = 32;                       // units below a button for the name of its key
    private const float ReturnPause = 0.4f;                 // seconds; a card that had no room on the screen returns once its place has been free for this long

    [Authored] private float _farSize = 0.72f;
    [Authored] private float _reach = 3.4f;                 // metres; a hero so near has come to the thing to which the card belongs
    [Authored] private bool _isSign = true;                 // the card is also seen from afar

    private LimitedResourceReceiverBase? _site;
    private IScreenTrigger? _counter;                       // the market or workshop to which the card belongs, if any
    private AirPlace _air = null!;
    private Box _box = null!;
    private Group _group = null!;
    private Vector3 _fullSize;
    private Patience _patience = new(ReturnPause);
    private float _size;
    private float _speed;

    // Metres in the world for one unit of the card, at its usual size.
    private float Unit => _fullSize.X * MathF.Max(Transform.Parent?.Scale.X ?? 1, Least);

    internal bool IsSign => _isSign;

    protected override void OnCreated()
    {
        (_fullSize, _box, _group) = (Transform.LocalScale, GetComponent<Box>()!, GetComponent<Group>()!);
        _site = GetComponentInParent<LimitedResourceReceiverBase>(includeInactive: true);
        _counter = GetComponentInParent<IScreenTrigger>();
        _air = new AirPlace(_isSign ? AirRank.Sign : AirRank.Card);
        _tailHeight = _tail?.GetComponent<Box>()?.Position is { X: 0, Y: var height } ? height : 0;
    }

    protected override void OnEnabled()
    {
        (_size, _speed) = (Least, 0);
        Transform.LocalScale = _fullSize * _size;
        Airspace.Current.Add(_air);
        if (_site is null)
            return;
        _site.ResourceViewReceived += Jump;
        Doings.Current.Sites.Add(_site);
    }

    protected override void OnDisabled()
    {
        Airspace.Current.Remove(_air);
        if (_site is null)
            return;
        _site.ResourceViewReceived -= Jump;
        Doings.Current.Sites.Remove(_site);
    }

    protected override void OnUpdate()
    {
        var air = Airspace.Current;
        if (air.Hero is not { } hero)
        {
            // Nobody reads the card while the hero is switched off, as when the player furnishes his room.
            Grow(Location.Instance?.PlayerCharacter is null ? 1 : Least);
            return;
        }
        var way = hero.Transform.Position - (Transform.Parent ?? Transform).Position;
        // The card of a market looks like a button, so it is seen only while a press opens the market's screen.
        var isNear = _counter is not null && !_isSign ? Visit.Current.IsTouching(_counter) : way.X * way.X + way.Z * way.Z < _reach * _reach;
        // Keeps a card near the camera from looking much larger than others.
        var camera = World.Find<IGameplayCamera>()!.Camera;
        var (seen, chest) = (camera.WorldToScreen(Transform.Position), camera.WorldToScreen(hero.Transform.Position + Vector3.UnitY));
        var size = Math.Clamp(seen.Z / chest.Z, 0.7f, 1.3f) * (isNear || !_isSign ? 1 : _farSize);
        var metre = camera.WorldToScreen(Transform.Position + Vector3.UnitX).X - seen.X;
        var (foot, pixels) = (new Vector2(seen.X - _aside * metre, seen.Y), metre * Unit * size);
        var place = new Rect(foot + _box.Rect.Min * pixels, foot + _box.Rect.Max * pixels);
        _air.Home = place;

        var isWanted = IsWanted(air, isNear) && GameSession.Instance is not { IsRunning: false };
        if (!_isSign)
            _air.Rank = _site is null && hero.ResourceCollector.StandTime > Intent.Staying ? AirRank.ReadCard : MathF.Abs(way.X) > Beside ? AirRank.NextCard : AirRank.Card;
        // A sign stands aside for the hero only when he is near it.
        var isBeside = isWanted && (!_isSign || isNear);
        var aside = isBeside ? FindAside(place, air.GetHeroRoom(place), metre, way.X) : 0;
        StandAside(isBeside ? aside + FindInside(Move(place, aside * metre), metre) : 0);
        _air.Room = Move(place, _aside * metre);
        var isPaying = _site is not null && Doings.Current.Business == Business.Pay;
        // The camera shows a price only for a moment, so the price must not wait.
        if (!isWanted || isPaying || !_isSign && GameplayCamera.Instance is { IsShowing: true })
            _patience.Forget();
        _air.IsTaken = isWanted && _patience.Allows(HasRoom(air, isNear, isPaying, metre));
        Grow(isWanted ? size : Least);
        if (_group.Alpha > 0)
            _group.Alpha = MathF.Max(Fading.Next(_group.Alpha, _air.IsTaken), Least);
    }

    private bool HasRoom(Airspace air, bool isNear, bool isPaying, float metre)
    {
        var room = _air.Room;
        // While the camera does not follow the hero, a card that is cut by the edge of the window waits.
        if (IsCut(room) && Eye.IsOn(Attention.Camera) || !air.HasRoom(_air, besideHero: isPaying))
            return false;
        if (_isSign)
        {
            return !air.HasButton(new Rect(room.Min, room.Max + Vector2.UnitY * KeyRoom * World.Ui.Scale))
                && (isNear || !HudPatch.AnyCovers(Widen(room, HudGap * metre)) && !IsCut(room));
        }
        // Unlike a price, the card of a market or a mine must not cover an unopened chest.
        return _site is not null || !Airspace.HasChest(room);
    }

    private static Rect Move(in Rect place, float east) => new(place.Min + Vector2.UnitX * east, place.Max + Vector2.UnitX * east);

    private static Rect Widen(in Rect place, float gap) => new(place.Min - new Vector2(gap), place.Max + new Vector2(gap));

    private bool IsWanted(Airspace air, bool isNear)
    {
        if (_site is not null && !_isSign)
            return air.Site == _site;
        // In a great moment, such as a new building, signs and market cards would be in the way.
        if (!Eye.IsFree(MomentRank.Built) || _counter is not null && Visit.Current.IsHoldingBack(_counter))
            return false;
        return _isSign ? Eye.IsFree(Attention.Fight) : isNear && Eye.IsFree(Attention.Camera) && Doings.Current.Business is Business.Roam or Business.Pay;
    }

    private bool IsCut(Rect place) => place.Min.X < 0 || place.Max.X > World.Platform.Window.Size.X || place.Max.Y > World.Platform.Window.Size.Y;

    private void Jump(ResourceType type) => _speed = Kick;

    private void Grow(float size)
    {
        var missing = size - _size;
        if (MathF.Abs(missing) < AtRest && MathF.Abs(_speed) < AtRest)
            return;
        _speed += (missing * Stiffness - _speed * Damping) * Clock.Step;
        _size = MathF.Max(_size + _speed * Clock.Step, Least);
        Transform.LocalScale = _fullSize * _size;
    }
}
