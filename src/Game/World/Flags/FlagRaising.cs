using System.Numerics;

namespace Tidemark.Game;

/// <summary>Raises the flag on a new pole, and again when the player has changed the flag or the name of the island.</summary>
public sealed class FlagRaising : Component
{
    private const int Pulls = 4;
    private const float PullTime = 0.4f;            // seconds, like all times here
    private const float UnrollTime = 0.3f;
    private const float MomentTime = 2.3f;
    private const float HeadlineTime = 1.2f;
    private const float LowHeight = 0.6f;           // metres up the pole, where the flag begins to rise
    private const float RolledWidth = 0.06f;        // share of the cloth's width that is seen while it is rolled up
    private const float Draw = 0.1f;
    private const float FlightDelay = 0.1f;         // seconds; without a delay FocusTarget would stop the hero

    private static readonly string[] Keys = ["LandThing1", "LandThing3", "LandThing4", "LandThing6"];

    [Authored] private LimitedResourceReceiverBase _site = null!;
    [Authored] private Transform _cloth = null!;

    private GameSaveData _save = null!;
    private Routine? _raising;
    private FlagDataContainer? _design;
    private string _name = "";
    private Vector3 _place;
    private Vector3 _size;

    protected override void OnCreated() => (_place, _size) = (_cloth.LocalPosition, _cloth.LocalScale);

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.FlagUpdated += OnFlagUpdated;
        HasChanged();
        if (_site.JustPurchased)
            Begin();
    }

    protected override void OnDisabled()
    {
        _save.FlagUpdated -= OnFlagUpdated;
        Show(1, 1);
    }

    // The event also comes when the player has closed the editor without a change.
    private void OnFlagUpdated()
    {
        if (HasChanged())
            Begin();
    }

    /// <summary>Whether the flag or the name has changed since the last call.</summary>
    private bool HasChanged()
    {
        var (design, name) = (_save.GetIslandFlagData(_save.CurrentLocation)?.Clone(), IslandNames.Find(_save.CurrentLocation));
        var isSame = name == _name && (design?.LooksLike(_design) ?? _design is null);
        (_design, _name) = (design, name);
        return !isSame;
    }

    private void Begin()
    {
        // The event also comes while a level loads.
        if (GameSession.Instance is not { IsRunning: true } || _raising is { IsRunning: true })
            return;
        _raising = StartRoutine(Raise());
    }

    private IEnumerator<Wait> Raise()
    {
        Show(0, RolledWidth);
        while (!Eye.IsFree(MomentRank.Built, Attention.Elsewhere | Attention.Talk))
            yield return Wait.Frame;
        yield return Wait.For(Face());
        Moments.Current.Begin(MomentRank.Land, MomentTime);
        for (var pull = 0; pull < Pulls; pull++)
        {
            SoundFennelger.Instance?.PlaySfx(Keys[pull]);
            for (var time = 0f; time < PullTime; time += World.Clock.DeltaTime)
            {
                Show((pull + Ease.InOutQuad.At(time / PullTime)) / Pulls, RolledWidth);
                yield return Wait.Frame;
            }
        }
        Moments.Announce(IslandNames.Find(_save.CurrentLocation), HeadlineTime);
        Location.Instance?.PlayerCharacter?.Cheer();
        HopsOfJoy.Begin(Transform.Position);
        for (var time = 0f; time < UnrollTime; time += World.Clock.DeltaTime)
        {
            Show(1, MathF.Max(Ease.OutBack.At(time / UnrollTime), RolledWidth));
            yield return Wait.Frame;
        }
        Show(1, 1);
    }

    /// <summary>Shows the pole to the player.</summary>
    private IEnumerator<Wait> Face()
    {
        const float StayTime = Pulls * PullTime + HeadlineTime + Announcer.MotionTime;
        if (GameplayCamera.Instance is not { IsAway: false } camera)
            yield break;
        if (camera.IsInPicture(Transform.Position, GameplayCamera.ClearRim))
        {
            // The camera moves all the way to the pole, or the headline would cover the flag.
            camera.Lean(Transform.Position, share: 1, Draw, inTime: 0.5f, StayTime, outTime: 0.8f);
            yield break;
        }
        // While the camera is wanted elsewhere, FocusTarget would not show the flag.
        yield return Wait.Until(() => !camera.IsWanted);
        var isThere = false;
        camera.FocusTarget(this, _cloth, FlightDelay, StayTime, () => isThere = true);
        yield return Wait.Until(() => isThere);
    }

    private void Show(float height, float width)
    {
        _cloth.LocalPosition = _place with { Y = float.Lerp(LowHeight, _place.Y, height) };
        _cloth.LocalScale = _size * new Vector3(width, 1, 1);
    }
}
