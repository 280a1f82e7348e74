using System.Numerics;

namespace Tidemark.Game;

/// <summary>A number that tells how much health somebody has lost. The number leaps aside, so that it hides no fighter.</summary>
public sealed class SimpleCounter : FactoryProduct
{
    private const float LeapTime = 0.32f;           // seconds
    private const float ShrinkTime = 0.12f;
    private const float StayTime = 0.7f;
    private const float FadeTime = 0.15f;
    private const float StartAside = 40;            // units
    private const float LeapAside = 62;             // units
    private const float LevelWidth = 44;            // units added to a leap to the left, where the level on the health bar is in the way
    private const float LeapHeight = 66;
    private const float Sink = 16;
    private const float RowHeight = 58;
    private const float PushSpeed = 800;            // units a second
    private const float Fresh = 0.05f;              // seconds; a number that is newer than this jumps up to make room for another, an older one glides up
    private const float FirstSize = 1.35f;
    private const float HeroSize = 0.8f;
    private const float LetterWidth = 32;
    private const float MirrorFrom = -0.6f;         // metres; when the foe stands this far to the left of the hero, its numbers leap to the left and the hero's to the right
    private const float MostRise = 3 * RowHeight;

    [Authored] private Text _text = null!;
    [Authored] private Color _heroColor = Color.White;

    private readonly AirPlace _air = new(AirRank.Card);     // not passed to Airspace.Add, or prices would vanish to make room for the number

    private Vector3 _position;
    private int _value;
    private int _side;
    private float _rise;                            // how far the number has to rise to make room for other numbers
    private float _risen;
    private float _time;
    private bool _isHeroes;

    public int Value
    {
        get => _value;
        set
        {
            _value = value;
            _text.Value = value >= 0 ? $"+{value}" : value.ToString();
        }
    }

    /// <summary>Where the number will be after its leap. The height of the leap is left out, as it is the same for all numbers.</summary>
    private Vector2 Goal => new(Transform.LocalPosition.X + _side * (StartAside + LeapWidth), Transform.LocalPosition.Y + _rise);

    private float LeapWidth => _side < 0 ? LeapAside + LevelWidth : LeapAside;
    private float Width => _text.Value.Length * LetterWidth;

    /// <summary>Shows the number; null in a level that shows no numbers.</summary>
    /// <param name="isHeroes">The hero himself has lost this health.</param>
    public static SimpleCounter? Create(int count, Vector3 position, Color color, bool isHeroes = false)
    {
        if (World.Current.Find<SimpleCounterFactory>() is not { } factory)
            return null;
        var counter = (SimpleCounter)factory.Create();
        counter.Initialize(count, position, isHeroes ? counter._heroColor : color, isHeroes);
        counter.PushOthers(factory);
        return counter;
    }

    protected override void OnLateUpdate()
    {
        _time += World.Clock.DeltaTime;
        if (_time >= StayTime + FadeTime)
        {
            Destroy();
            return;
        }
        _risen = MathF.Min(_risen + PushSpeed * World.Clock.DeltaTime, _rise);
        Helpers.PlaceWorldToRectPoint(Transform, _position);
        // The number fades at once where it would seem to be a part of the HUD.
        if (LiesOnHud())
            _time = MathF.Max(_time, StayTime);
        Show();
    }

    private void Initialize(int count, Vector3 position, Color color, bool isHeroes)
    {
        (Value, _position, _isHeroes, _text.Color) = (count, position, isHeroes, color);
        (_time, _risen, _rise) = (0, 0, 0);
        Helpers.PlaceWorldToRectPoint(Transform, position);
        var right = Doings.Current.FoeSide < MirrorFrom ? -1 : 1;
        _side = isHeroes ? -right : right;
        // In front of a price, the number would seem to be a part of the price.
        if (isHeroes && LiesOnCard())
            _side = -_side;
        Show();
    }

    private bool LiesOnHud()
    {
        _air.Follow(_text.GetComponent<Box>()!, new Vector2(Width, RowHeight));
        return HudPatch.AnyCovers(_air.Room);
    }

    private bool LiesOnCard()
    {
        var (hero, way) = (Airspace.Current.HeroRoom, new Vector2(_side * Airspace.Current.HeroRoom.Size.X, 0));
        _air.Room = new Rect(hero.Min + way, hero.Max + way);
        return !Airspace.Current.HasRoom(_air, besideHero: true);
    }

    private void Show()
    {
        var leap = Math.Clamp(_time / LeapTime, 0, 1);
        var aside = StartAside + LeapWidth * (1 - (1 - leap) * (1 - leap));
        _text.Transform.LocalPosition = new Vector3(_side * aside, LeapHeight * MathF.Sin(0.72f * MathF.PI * leap) - Sink + _risen, 0);
        _text.Transform.LocalScale = new Vector3((_isHeroes ? HeroSize : 1) * float.Lerp(FirstSize, 1, Math.Clamp(_time / ShrinkTime, 0, 1)));
        _text.Color = _text.Color.WithAlpha(Math.Clamp((StayTime + FadeTime - _time) / FadeTime, 0, 1));
    }

    /// <summary>Lets other numbers rise out of the way.</summary>
    private void PushOthers(SimpleCounterFactory factory)
    {
        for (var i = 0; i < factory.ActiveProducts.Count; i++)
        {
            var other = factory.ActiveProducts[i];
            var way = other.Goal - Goal;
            if (other == this || MathF.Abs(way.X) >= (Width + other.Width) / 2 || MathF.Abs(way.Y) >= RowHeight - 1)
                continue;
            other._rise += RowHeight - way.Y;
            if (other._time < Fresh)
                other._risen = other._rise;
            if (other._rise >= MostRise)
                other._time = MathF.Max(other._time, StayTime);
            other.PushOthers(factory);
        }
    }
}
