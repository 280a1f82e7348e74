using System.Numerics;

namespace Tidemark.Game;

/// <summary>The button that opens the backpack and tells how full it is.</summary>
public sealed class UIInventoryButton : Singleton<UIInventoryButton>
{
    private const string FullColor = "#ffff3d";
    private const float BadgeTime = 0.2f;
    private const float ComplaintPause = 20;            // seconds

    [Authored] private Text _counter = null!;
    [Authored] private BarFill? _fill;
    [Authored] private Image _icon = null!;
    [Authored] private Group? _canvasCounter;           // hidden while the badge is shown
    [Authored] private Group _canvasBadge = null!;
    [Authored] private UITimer? _extendedCapacityTimer;
    [Authored] private MessageInfoHandler? _complaint;  // over the hero's head

    private bool _showBadge;
    private float _oldTotal;
    private Shake _shake;
    private double _nextComplaint;
    private bool _wasForTask;                           // the last complaint was about goods that a task needs
    private bool _hadCome;                              // the last complaint was about goods for which the hero had come
    private string? _toldTask = "";                     // the last mission in which the hero has told the player why he leaves room in his backpack
    private int _complainedRoom;                        // free places in the backpack at the last complaint
    private GameSaveData? _save;
    private ResourceStorageContainer? _backpack;

    private enum Shake
    {
        None,
        Sold,
        Full,
    }

    /// <summary>Whether the button shows that something new waits in the backpack. Nothing sets this now.</summary>
    public bool ShowBadge
    {
        get => _showBadge;
        set
        {
            if (_showBadge == value)
                return;
            _showBadge = value;
            var (leaving, coming) = value ? (_canvasCounter, _canvasBadge) : (_canvasBadge, _canvasCounter);
            leaving?.HideCanvasGroup(0, BadgeTime);
            coming?.ShowCanvasGroup(BadgeTime, BadgeTime);
        }
    }

    private static BaseNumberFormatter Formatter => AANotationNumberFormatter.Default;

    public void RefreshCounter()
    {
        if (GameSaveData.Instance is null)
            return;
        var backpack = GameSaveData.Current.Backpack;
        var (total, limit) = (backpack.ResourcesTotal, backpack.ResourcesLimit);
        var written = Formatter.FormatNumber(total);
        _counter.Value = $"{(total < limit ? written : $"<color={FullColor}>{written}</color>")} / {Formatter.FormatNumber(limit)}";
        _fill?.Amount = limit > 0 ? (float)total / limit : 0;
        if (limit - total > _complainedRoom)
            _complaint?.HideMessage();
        if (_oldTotal < total && _oldTotal != limit)
        {
            _shake = Shake.None;
            Bounce(1);
        }
        else
        {
            Begin(Shake.Sold, 1);
        }
        _oldTotal = total;
    }

    /// <summary>Tells the player that the backpack has no room for something.</summary>
    /// <param name="refused">The goods that did not fit.</param>
    /// <param name="hasComeForIt">Whether the hero waits where these goods lie or are handed out.</param>
    public void HaveNoPlace(ResourceType refused = ResourceType.None, bool hasComeForIt = false)
    {
        Begin(Shake.Full, 2);
        var isForTask = Needs.Of(refused).IsUseful;
        var guide = Guide.Current;
        // While the hero shall bring goods to a site, he seldom complains, or the player might throw them away.
        if (!hasComeForIt && (guide.SendsThere || World.Clock.Time < _nextComplaint && (_wasForTask || !isForTask)) || World.Find<MessageInfoFactory>() is null)
            return;
        var (backpack, task) = (GameSaveData.Current.Backpack, MissionsManager.Instance?.CurrentMission?.Id);
        var leavesRoom = backpack.GetAvailablePlace(ResourceType.Wood) > 0;
        // The backpack is not really full: the hero leaves room for his task, and has said so before.
        if (leavesRoom && !hasComeForIt && task == _toldTask)
            return;
        if (leavesRoom)
            _toldTask = task;
        (_nextComplaint, _wasForTask) = (World.Clock.Time + ComplaintPause, isForTask);
        _complainedRoom = Math.Max(backpack.ResourcesLimit - backpack.ResourcesTotal, 0);
        var key = leavesRoom ? "room_for_task_key"
            : guide.LeadsToRoom ? "backpack_full_arrow_key"
            : NotEnough.Market is null ? "backpack_full_far_key" : "backpack_full_key";
        // What the hero has just said on his way would vanish before the player reads it here.
        if (hasComeForIt && !_hadCome)
            _complaint?.HideMessage();
        _hadCome = hasComeForIt;
        _complaint?.ShowMessage(MessageInfoType.Base, new MessageInfoData { DescriptionKey = key });
    }

    /// <summary>Shows how many seconds are left until the backpack loses its extra room.</summary>
    public void ShowExtendedCapacity(float secondsLeft) => _extendedCapacityTimer?.Initialize(secondsLeft, null);

    protected override void OnCreated()
    {
        (_canvasBadge.Alpha, _canvasBadge.Transform.LocalScale) = (0, Vector3.Zero);
        if (GameSettings.Instance.BackpackEndlessEnable && GameSaveData.Instance is { } save)
            OnBackpackChanged(save.PlayerCharacterBackpack);
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Instance;
        if (_save is null)
            return;
        _backpack = _save.Backpack;
        _backpack.ResourceUpdated += OnResourceUpdated;
        _backpack.StorageLimitUpdated += OnLimitUpdated;
        _save.PlayerCharacterBackpackChanged += OnBackpackChanged;
        RefreshCounter();
    }

    protected override void OnDisabled()
    {
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _backpack?.StorageLimitUpdated -= OnLimitUpdated;
        _save?.PlayerCharacterBackpackChanged -= OnBackpackChanged;
        (_backpack, _save) = (null, null);
        World.Tweens.Kill(Transform);
        (Transform.LocalScale, _shake) = (Vector3.One, Shake.None);
    }

    protected override void OnDestroyed()
    {
        World.Tweens.Kill(_canvasBadge);
        if (_canvasCounter is not null)
            World.Tweens.Kill(_canvasCounter);
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => RefreshCounter();
    private void OnLimitUpdated(int limit) => RefreshCounter();

    private void OnBackpackChanged(BackpackType type)
    {
        if (GameSettings.Instance.GetBackPackOfferIconSmall(type) is { } icon)
            _icon.Sprite = icon;
    }

    private void Begin(Shake shake, int times)
    {
        if (_shake == shake)
            return;
        _shake = shake;
        Bounce(times);
    }

    private void Bounce(int times)
    {
        World.Tweens.Kill(Transform);
        Transform.LocalScale = Vector3.One;
        Transform.LightBounce(times, 1.1f, 0.95f, 0, 0.08f).OnCompleted(() => _shake = Shake.None);
    }
}
