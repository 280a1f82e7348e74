using System.Numerics;

namespace Tidemark.Game;

/// <summary>A ring that shows how long the player still has to wait, such as until a felled tree has grown back.</summary>
public sealed class ResourceReviveTimer : Component
{
    private const float ComeReach = 5;                      // metres to the hero at which the ring appears
    private const float GoReach = 6.5f;                     // metres to the hero at which it goes
    private const float Neighbourhood = 2.6f;               // metres; of several rings closer together than this, only one is seen
    private const float Around = 0.34f;                     // metres from the middle of most rings to their edge
    private const float ReturnPause = 1.5f;                 // seconds; a ring that had no room on the screen returns once its place has been free for this long

    [Authored] private Group _canvas = null!;
    [Authored] private Image _timer = null!;
    [Authored] private bool _reversedFill;
    [Authored] private bool _isAwaited;                     // seen in a fight, too, such as the ring of a healing fountain

    private readonly AirPlace _air = new(AirRank.Clock);
    private Patience _patience = new(ReturnPause);
    private float _progress;
    private bool _isRunning;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            // Rounded, so that the ring is drawn anew only when it has moved visibly.
            _timer.Amount = MathF.Round(_reversedFill ? 1 - value : value, 2);
        }
    }

    private static List<ResourceReviveTimer> All => World.Current.State<Clocks>();

    public void ShowTimer()
    {
        _isRunning = true;
        SceneObject.SetActive(true);
    }

    public void HideTimer() => _isRunning = false;

    protected override void OnEnabled()
    {
        All.Add(this);
        Airspace.Current.Add(_air);
        Show(0);
    }

    protected override void OnDisabled()
    {
        All.Remove(this);
        Airspace.Current.Remove(_air);
    }

    protected override void OnUpdate()
    {
        _air.IsTaken = _isRunning && IsWanted();
        var wanted = _air.IsTaken ? 1 : 0;
        if (_canvas.Alpha != wanted)
            Show(Fading.Next(_canvas.Alpha, _air.IsTaken));
        // Once the wait is over and the ring has faded away, it is switched off and costs nothing.
        else if (!_isRunning)
            SceneObject.SetActive(false);
    }

    private void Show(float share)
    {
        _canvas.Alpha = share;
        _canvas.Transform.LocalScale = new Vector3(MathF.Max(share, 0.01f));
        GetComponent<Canvas>()!.Enabled = share > 0;
    }

    private bool IsWanted()
    {
        var (air, business) = (Airspace.Current, Doings.Current.Business);
        if (air.Hero is not { } hero || business == Business.Pay || business == Business.Fight && !_isAwaited || !IsWithin(hero.Transform.Position, _air.IsTaken ? GoReach : ComeReach))
            return false;
        if (!_air.IsTaken && HasNeighbour())
            return false;
        var seen = World.Find<IGameplayCamera>()!.Camera.WorldToScreen(Transform.Position);
        var (middle, around) = (new Vector2(seen.X, seen.Y), new Vector2(Around * air.Metre));
        _air.Room = new Rect(middle - around, middle + around);
        return _patience.Allows(air.HasRoom(_air) && !HudPatch.AnyCovers(_air.Room));
    }

    private bool HasNeighbour()
    {
        foreach (var other in All)
        {
            if (other != this && other._isRunning && (other._air.IsTaken || other._progress > _progress) && IsWithin(other.Transform.Position, Neighbourhood))
                return true;
        }
        return false;
    }

    private bool IsWithin(Vector3 place, float reach)
    {
        var way = place - Transform.Position;
        return way.X * way.X + way.Z * way.Z < reach * reach;
    }

    private sealed class Clocks : List<ResourceReviveTimer>;
}
