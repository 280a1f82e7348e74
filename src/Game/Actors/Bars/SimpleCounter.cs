using System.Numerics;

namespace Tidemark.Game;

/// <summary>The health that a blow took. The number leaps aside, so that both bodies stay in sight.</summary>
public sealed class SimpleCounter : FactoryProduct
{
    private const float LeapTime = 0.32f;           // seconds, like all times here
    private const float ShrinkTime = 0.12f;
    private const float StayTime = 0.7f;
    private const float FadeTime = 0.15f;
    private const float StartAside = 40;            // units, like the next
    private const float LeapAside = 62;
    private const float LeapHeight = 66;
    private const float Sink = 16;
    private const float RowHeight = 58;
    private const float PushSpeed = 400;            // units a second
    private const float FirstSize = 1.35f;
    private const float HeroSize = 0.8f;
    private const float Together = 1.3f;            // metres between numbers of one target
    private const float Width = 110;                // units, of a number with two digits
    private const float MirrorFrom = -0.6f;         // metres: a foe that stands before him would turn the sides with every step
    private const int MostRows = 2;

    [Authored] private Text _text = null!;
    [Authored] private Color _heroColor = Color.White;

    private readonly AirPlace _air = new(AirRank.Card);     // never signed in, so that prices need not give way to it

    private Vector3 _position;
    private int _value;
    private int _side;
    private int _rows;                              // newer numbers below it
    private float _height;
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

    /// <summary>None where nobody hands out numbers.</summary>
    /// <param name="isHeroes">It is the hero's own loss.</param>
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
        _height = MathF.Min(_height + PushSpeed * World.Clock.DeltaTime, _rows * RowHeight);
        Helpers.PlaceWorldToRectPoint(Transform, _position);
        Show();
    }

    private void Initialize(int count, Vector3 position, Color color, bool isHeroes)
    {
        (Value, _position, _isHeroes, _text.Color) = (count, position, isHeroes, color);
        (_time, _height, _rows) = (0, 0, 0);
        Helpers.PlaceWorldToRectPoint(Transform, position);
        var right = Airspace.Current.FoeSide < MirrorFrom ? -1 : 1;
        _side = isHeroes ? -right : right;
        // Before a price it would seem to belong to that.
        if (isHeroes && LiesOnCard())
            _side = -_side;
        Show();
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
        var aside = StartAside + LeapAside * (1 - (1 - leap) * (1 - leap));
        _text.Transform.LocalPosition = new Vector3(_side * aside, LeapHeight * MathF.Sin(0.72f * MathF.PI * leap) - Sink + _height, 0);
        _text.Transform.LocalScale = new Vector3((_isHeroes ? HeroSize : 1) * float.Lerp(FirstSize, 1, Math.Clamp(_time / ShrinkTime, 0, 1)));
        _text.Color = _text.Color.WithAlpha(Math.Clamp((StayTime + FadeTime - _time) / FadeTime, 0, 1));
    }

    /// <summary>The older numbers of the same target make room, and those that would run into this one; the third goes at once.</summary>
    private void PushOthers(SimpleCounterFactory factory)
    {
        foreach (var other in factory.ActiveProducts)
        {
            if (other == this || other._isHeroes != _isHeroes || Vector3.DistanceSquared(other._position, _position) > Together * Together && !Touches(other))
                continue;
            if (++other._rows >= MostRows)
                other._time = MathF.Max(other._time, StayTime);
        }
    }

    private bool Touches(SimpleCounter other)
    {
        var way = other.Transform.LocalPosition - Transform.LocalPosition;
        return other._side == _side && MathF.Abs(way.X) < Width && MathF.Abs(way.Y + other._height) < RowHeight;
    }
}
