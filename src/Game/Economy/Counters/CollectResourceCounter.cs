using System.Numerics;

namespace Tidemark.Game;

/// <summary>A number beside a collector: how much of one kind of goods he has just taken.</summary>
public sealed class CollectResourceCounter : FactoryProduct
{
    private const float Aside = 0.72f;              // metres from the collector's middle
    private const float Height = 0.62f;             // metres over the collector's feet
    private const float RowHeight = 58;             // units
    private const float BarGap = 42;                // units that leave room for the hero's health bar
    private const float RiseHeight = 34;            // units that a number rises as it leaves
    private const float StayTime = 1.2f;            // seconds, like all times here
    private const float LeaveTime = 0.22f;
    private const float BumpTime = 0.16f;
    private const float Bump = 0.22f;               // share by which the number swells for a moment when goods are added
    private const float WorkerSize = 0.7f;
    private const float RiseSpeed = 800;            // units a second; a number that covers another one goes up at this speed

    [Authored] private Box _row = null!;            // picture and number
    [Authored] private Group _group = null!;
    [Authored] private Image _icon = null!;
    [Authored] private UIIntTextValue _amountText = null!;

    private readonly AirPlace _air = new(AirRank.Gain);
    private ResourceCollector? _collector;
    private Vector3 _place;
    private int _rowIndex;                          // 0 is the highest
    private float _risen;                           // units that the number has gone up so as not to cover another one
    private float _time;                            // seconds; begins anew with each piece
    private float _shown = 1;                       // opacity, from 0 to 1
    private bool _isCovered;                        // whether the HUD covers the number

    /// <summary>Whether the number waits: the camera shows something else, so the player could not read it.</summary>
    private bool WaitsForCamera => _collector is { IsPlayer: true } && Eye.IsOn(Attention.Camera) && (_isCovered || !GameplayCamera.Instance!.IsInPicture(_place));

    public int Value { get => _amountText.Value; set => _amountText.Value = value; }

    /// <summary>The side of the collector on which the number is seen: 1 for the right, -1 for the left.</summary>
    public int Side { get; private set; } = 1;

    public static CollectResourceCounter Create(ResourceCollector collector) => Create(collector, 0);

    public static CollectResourceCounter Create(ResourceCollector collector, int count)
    {
        var counter = Create(collector.Transform.Position);
        counter.Join(collector);
        counter.AddCount(count);
        return counter;
    }

    internal static CollectResourceCounter Create(Vector3 place)
    {
        var counter = CollectResourceCounterFactory.Instance.Create();
        (counter._place, counter._collector, counter._time, counter._risen) = (place, null, 0, 0);
        (counter.Value, counter._icon.Enabled, counter._icon.Sprite) = (0, false, null);
        (counter._air.IsTaken, counter._shown, counter._isCovered) = (true, 1, false);
        return counter;
    }

    /// <summary>Whether this counter already counts goods with this icon for this collector. A fading counter is used again.</summary>
    public bool IsFor(ResourceCollector collector, Sprite? icon) => _collector == collector && _icon.Sprite == icon;

    public void AddCount(int count)
    {
        Value += count;
        _time = 0;
    }

    public void ShowIcon(Sprite? icon) => (_icon.Sprite, _icon.Enabled) = (icon, true);

    protected override void OnEnabled() => Airspace.Current.Add(_air);

    protected override void OnDisabled() => Airspace.Current.Remove(_air);

    protected override void OnLateUpdate()
    {
        if (!WaitsForCamera)
            _time += World.Clock.DeltaTime;
        // A player who pays looks at the price, so the number leaves.
        if (_time < StayTime && _collector is { IsPlayer: true } && Doings.Current.Business == Business.Pay)
            _time = StayTime;
        if (_time >= StayTime + LeaveTime)
        {
            Destroy();
            return;
        }
        var leaving = Math.Clamp((_time - StayTime) / LeaveTime, 0, 1);
        _row.Transform.LocalScale = new Vector3(1 + Bump * MathF.Sin(MathF.PI * Math.Clamp(_time / BumpTime, 0, 1)));
        _row.Position = new Vector2(_rowIndex > 0 && _collector is { IsPlayer: true } ? BarGap * Side : 0, RiseHeight * leaving - RowHeight * _rowIndex + _risen);
        if (_collector.IsAlive())
            _place = _collector.Transform.Position;
        Helpers.PlaceWorldToRectPoint(Transform, _place + new Vector3(Aside * Side, Height, 0));
        Claim();
        _shown = WaitsForCamera ? 0 : Fading.Next(_shown, _air.IsTaken);
        _group.Alpha = _shown * (1 - leaving);
        if (RunsIntoOther())
            _risen += RiseSpeed * Clock.Step;
    }

    private void Join(ResourceCollector collector)
    {
        _collector = collector;
        Transform.LocalScale = new Vector3(collector.IsPlayer ? 1 : WorkerSize);
        (Side, _rowIndex) = (0, 0);
        var taken = 0;
        foreach (var other in CollectResourceCounterFactory.Instance.ActiveProducts)
        {
            if (other == this || other._collector != collector)
                continue;
            Side = other.Side;
            taken |= 1 << other._rowIndex;
        }
        _rowIndex = int.TrailingZeroCount(~taken);
        if (Side == 0)
            Side = Doings.Current.FreeSide(collector, collector.Struck);
        _row.Pivot = new Vector2(Side > 0 ? 0 : 1, 0.5f);
    }

    private void Claim()
    {
        _air.Follow(_row);
        _isCovered = HudPatch.AnyCovers(_air.Room);
        _air.IsTaken = !_isCovered && Airspace.Current.HasRoom(_air, besideHero: true);
    }

    /// <summary>Whether a worker's number would cover another one, so that it has to go up.</summary>
    private bool RunsIntoOther()
    {
        if (_collector is not { IsPlayer: false })
            return false;
        var (counters, isEarlier) = (CollectResourceCounterFactory.Instance.ActiveProducts, true);
        for (var i = 0; i < counters.Count; i++)
        {
            var other = counters[i];
            isEarlier &= other != this;
            if (other._collector != _collector && (isEarlier || other._collector is { IsPlayer: true }) && other._air.IsTaken && _air.Room.Overlaps(other._air.Room))
                return true;
        }
        return false;
    }
}
