using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a chest open: the lid flies up, and out comes what is in it.</summary>
public sealed class ChestResourceCollectAction : BaseResourceCollectAction
{
    private const float OpenAngle = 100;                // degrees, back over the hinge
    private const float OpenTime = 0.5f;
    private const float ClosingTime = 0.25f;
    private const float MomentTime = 1;                 // seconds
    private const float ShiverTime = 0.25f;             // seconds
    private const float ShiverAngle = 0.16f;
    private const float ShrinkTime = 0.2f;
    private const float ShrunkSize = 0.3f;

    [Authored] private Transform _mesh = null!;
    [Authored] private Transform _cover = null!;
    [Authored] private SceneObject? _gold;              // lies in the chest until somebody opens the chest
    [Authored] private Vfx? _vfx;                       // a glitter that attracts the player while the chest is closed
    [Authored] private AudioClip? _lidSfx;
    [Authored] private Collider? _collider;
    [Authored] private bool _destroy = true;            // whether the empty chest goes away
    [Authored] private bool _caveResourceChest;
    [Authored] private BossChestResourceAction? _bossChestResourceAction;

    private ChestOfferResourceAction? _chestOfferResourceAction;
    private bool _isCollectBlocked;
    private bool _isStarted;

    /// <summary>False while the player is offered a multiple of the coins.</summary>
    public bool IsCollectEnabled => !_isCollectBlocked;

    /// <summary>What the save calls this chest. It names the place, so a chest that is moved counts as a new one.</summary>
    public string StaticObjectId => field ??= PlaceId.Of(this);

    private static string CaveName => Location.Instance?.LevelName ?? "";

    /// <summary>Whether a chest is opening. Chests that stay when they are empty do not count.</summary>
    public static bool IsOneOpening => World.Current.State<Turn>().Chest is not null;

    /// <summary>Whether this is a chest whose opening the save remembers.</summary>
    private bool StoreState => _bossChestResourceAction is not null || _caveResourceChest && !GameSettings.Instance.ResourceChestsAlwaysActive;

    private bool WasOpened => (GetComponent<BossChestResource>()?.IsBossBeaten ?? CaveEnemySet.Instance is { IsBossAlive: false })
        && StoreState && _bossChestResourceAction is not { HoldsFind: true } && GameSaveData.Current.WasCaveObjectCollected(CaveName, StaticObjectId);

    /// <summary>Opens the chest although nobody stands there.</summary>
    public void FakeCollect() => StartRoutine(Collect(null, 0, null, null));

    public override IEnumerator<Wait> Collect(Transform? target, float time, Action<Transform>? collected, Action? destroy)
    {
        var tweens = World.Tweens;
        tweens.Kill(_mesh);
        Close();
        _vfx?.Stop();
        while (_destroy && !TakeTurn())
            yield return Wait.Frame;
        if (_chestOfferResourceAction is { HasCoins: true } coins)
        {
            // The player may have watched the video for more coins, and left the level before the chest was open. Then he gets them now, and is not asked again.
            if (!GameSaveData.Current.ChestFactorWasEarned && IsFactorDue())
            {
                OfferFactor();
                yield return Wait.Until(() => !_isCollectBlocked);
            }
            coins.UseFactor = GameSaveData.Current.ChestFactorWasEarned;
        }

        Moments.Current.Begin(MomentRank.Find, MomentTime);
        yield return Wait.For(Shiver());
        if (_lidSfx is not null)
            FeedbacksLibrary.PlaySound(_lidSfx);
        Burst();
        yield return _cover.LocalTurnTo(new Vector3(-OpenAngle, 0, 0), OpenTime).SetEase(Ease.OutCubic).SetTarget(_cover).Ended;
        if (StoreState && !GameSaveData.Current.WasCaveObjectCollected(CaveName, StaticObjectId))
            GameSaveData.Current.CollectCaveObject(CaveName, StaticObjectId);
        collected?.Invoke(target!);
        EndTurn();
        if (!_destroy)
        {
            _gold?.SetActive(false);
            yield break;
        }
        if (GetComponent<BaseOfferResourceAction>() is { } offer)
        {
            yield return Wait.Until(() => offer.IsTaken is not null);
            if (offer.IsTaken == false)
            {
                yield return _cover.LocalTurnTo(Vector3.Zero, ClosingTime).SetEase(Ease.InCubic).SetTarget(_cover).Ended;
                _vfx?.Play();
                GetComponent<OfferResource>()!.Refuse();
                yield break;
            }
        }
        yield return Wait.Seconds(GetPouringTime());
        yield return _mesh.ScaleTo(ShrunkSize, ShrinkTime).SetEase(Ease.InCubic).SetTarget(_mesh).Ended;
        destroy?.Invoke();
    }

    // Whether the chest is open depends on the boss, and a cave may get its boss only after the chest.
    protected override void OnStarted()
    {
        _isStarted = true;
        LookAnew();
    }

    protected override void OnEnabled()
    {
        if (_isStarted)
            LookAnew();
    }

    protected override void OnDisabled() => EndTurn();

    private void LookAnew()
    {
        if (WasOpened)
        {
            _cover.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(-OpenAngle));
            _vfx?.SceneObject.SetActive(false);
            _gold?.SetActive(false);
            _collider?.Enabled = false;
            GetComponent<OfferResource>()?.NoteOpened();
            _bossChestResourceAction?.InvokeOpenEvent();
            return;
        }
        _isCollectBlocked = false;
        Close();
        _chestOfferResourceAction = GetComponent<ChestOfferResourceAction>();
        _chestOfferResourceAction?.UseFactor = false;
    }

    /// <summary>False while this chest has to wait. Only one chest opens at a time, so that the extra coins for watching a video come out of one chest only.</summary>
    private bool TakeTurn()
    {
        var turn = World.State<Turn>();
        if (turn.Chest is not null || Eye.IsOn(Attention.Elsewhere))
            return false;
        turn.Chest = this;
        return true;
    }

    private void EndTurn()
    {
        var turn = World.State<Turn>();
        if (turn.Chest == this)
            turn.Chest = null;
    }

    /// <summary>Whether this chest offers a multiple of its coins.</summary>
    private static bool IsFactorDue()
    {
        var save = GameSaveData.Current;
        return (save.ChestCollectStep + 1) % Math.Max(GameSettings.Instance.ChestMoneyXPeriod, 1) == 0 || save.ForcedChestMoneyXFactor;
    }

    private void OfferFactor()
    {
        _isCollectBlocked = true;
        var settings = GameSettings.Instance;
        ChestOfferScreen.Show(
            new ChestOfferScreen.Parameters(settings.ChestMoneyXFactor, settings.ChestMoneyAmount),
            _ => _isCollectBlocked = false,
            shownCallback: static screen => screen.Answered += static result => GameSaveData.Current.ChestFactorWasEarned = result is { Earned: true });
    }

    private void Close()
    {
        _mesh.LocalScale = Vector3.One;
        _cover.LocalRotation = Quaternion.Identity;
        _gold?.SetActive(true);
    }

    private IEnumerator<Wait> Shiver()
    {
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / ShiverTime)
        {
            _mesh.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, ShiverAngle * MathF.Sin(2 * MathF.Tau * share));
            yield return Wait.Frame;
        }
        _mesh.LocalRotation = Quaternion.Identity;
    }

    /// <summary>The whole chest ducks and jumps while its lid flies up.</summary>
    private void Burst() => World.Tweens.Sequence()
        .Append(_mesh.ScaleTo(new Vector3(1.2f, 0.75f, 1.2f), 0.1f).SetEase(Ease.OutQuad))
        .Append(_mesh.ScaleTo(new Vector3(0.88f, 1.22f, 0.88f), 0.12f).SetEase(Ease.OutQuad))
        .Append(_mesh.ScaleTo(1, 0.25f).SetEase(Ease.OutBack))
        .SetTarget(_mesh);

    /// <summary>Seconds that the open chest stays, so that the last coin comes out of it.</summary>
    private float GetPouringTime()
    {
        var settings = GameSettings.Instance;
        var time = ChestOfferResourceAction.GetCoinPeriod() * settings.ChestMoneyAmount;
        return _chestOfferResourceAction is { UseFactor: true } ? time * settings.ChestMoneyXFactor : time;
    }

    private sealed class Turn
    {
        /// <summary>The chest that opens now.</summary>
        public ChestResourceCollectAction? Chest { get; set; }
    }
}
