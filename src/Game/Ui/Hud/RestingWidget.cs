using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hides a part of the HUD when its text has not changed for a while.</summary>
public sealed class RestingWidget : Component
{
    private const float StayTime = 3;                       // seconds

    [Authored(IsMain = true)] private Text _text = null!;
    [Authored] private Vector2 _slide;                      // the way from the widget's place to where it hides
    [Authored] private Group? _standIn;                     // shown instead while the widget is hidden
    [Authored] private bool _isHeadline;                    // also hides while something more important needs its place

    private readonly AirPlace _air = new(AirRank.Tip);      // the room that a headline takes on the screen

    private Group _group = null!;
    private Box _box = null!;
    private Vector2 _place;
    private string? _seen;
    private Vector2 _size;                                  // the size of a headline's text
    private double _awakeUntil;
    private float _share;

    /// <summary>Shows the widget for a while, even if its text has not changed.</summary>
    public void Wake(float seconds = StayTime) => _awakeUntil = Math.Max(_awakeUntil, World.Clock.UnscaledTime + seconds);

    protected override void OnCreated()
    {
        (_group, _box) = (GetComponent<Group>()!, GetComponent<Box>()!);
        _place = _box.Position;
        Show(0);
    }

    protected override void OnEnabled()
    {
        if (_isHeadline)
            Airspace.Current.Add(_air);
    }

    protected override void OnDisabled() => Airspace.Current.Remove(_air);

    protected override void OnUpdate()
    {
        if (!ReferenceEquals(_text.Value, _seen))
        {
            // The first text is no news.
            if (_seen is not null && _text.Value != _seen)
                Wake();
            _seen = _text.Value;
            if (_isHeadline)
                _size = _text.Measure(_seen);
        }
        var isAwake = World.Clock.UnscaledTime < _awakeUntil;
        if (_isHeadline && isAwake)
            _air.Follow(_box, _size);
        var share = Fading.Next(_share, isAwake && !(_isHeadline && IsOutshone));
        if (_share != share)
            Show(share);
        _air.IsTaken = _isHeadline && _share > 0;
    }

    private bool IsOutshone => !Eye.IsFree(MomentRank.Land, Attention.Screen | Attention.Headline)
        || !Airspace.Current.HasRoom(_air, besideHero: true) || Airspace.Current.HasButton(_air.Room);

    private void Show(float share)
    {
        _share = share;
        var left = (1 - share) * (1 - share);
        _group.Alpha = 1 - left;
        if (_standIn is not null)
            (_standIn.Alpha, _standIn.BlocksPointer) = (left, share == 0);
        if (_slide != Vector2.Zero)
            _box.Position = _place + _slide * left;
    }
}
