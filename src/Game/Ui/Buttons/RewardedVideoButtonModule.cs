using System.Numerics;
using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Plays a rewarded video on a click. The button is hidden while there is no video for it.</summary>
public class RewardedVideoButtonModule : ComponentModule<LoomButton>
{
    private const float StatusUpdaterInterval = 0.5f;           // seconds of real time
    private static readonly Vector3 FarAway = new(-20_000, 0, 0);

    [Authored] private SceneObject _parentGo = null!;           // the part that is seen only while there is a video
    [Authored] private SceneObject _adImage = null!;
    [Authored] private SceneObject? _lockImage;                 // seen instead of the video sign when the publisher has switched such signs off
    [Authored] private bool _isPos;                             // whether the part moves out of sight instead of shrinking
    [Authored] private string _adsPlacement = "";

    private Vector3? _norPos;
    private Routine? _statusUpdater;

    public event Action<RewardedVideoButtonModule>? AdsImpressionStarting;
    public event Action<RewardedVideoButtonModule, IAdsImpressionResult>? AdImpressionCompleted;
    public event Action<RewardedVideoButtonModule, bool>? AdImpressionComplete;

    public LoomButton Button => MainComponent;
    public bool IsAdsAvailable { get; private set; }

    /// <summary>Tells the publisher which video to play: one of <see cref="AD.AdNames"/>.</summary>
    public string AdsPlacement
    {
        get => _adsPlacement;
        set
        {
            if (_adsPlacement == value)
                return;
            _adsPlacement = value;
            if (!StopStatusUpdater())
                return;
            StartStatusUpdater();
        }
    }

    protected virtual void UpdateView()
    {
        Button.IsInteractable = IsAdsAvailable;
        if (_isPos)
            _parentGo.Transform.LocalPosition = IsAdsAvailable ? _norPos!.Value : FarAway;
        else
            _parentGo.Transform.LocalScale = IsAdsAvailable ? Vector3.One : Vector3.Zero;
        if (IsAdsAvailable && SceneObject.IsActiveInHierarchy)
            MyGameTj.VideoShow(_adsPlacement);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Button is null)
            return;
        Button.OnClick += OnButtonClicked;
        IsAdsAvailable = AD.IsVideoReady(_adsPlacement, isForUI: true);
        _norPos ??= _parentGo.Transform.LocalPosition;
        var isIconShown = GameTest.IsVideoIconShow;
        GameTest.MySetActive(_adImage, isIconShown);
        if (_lockImage is not null)
            GameTest.MySetActive(_lockImage, !isIconShown);
        StartStatusUpdater();
        UpdateView();
    }

    protected override void OnDisabled()
    {
        Button?.OnClick -= OnButtonClicked;
        StopStatusUpdater();
    }

    protected virtual void OnButtonClicked()
    {
        if (!IsAdsAvailable)
            return;
        // A button whose video sign is scrolled out of sight first scrolls into view, as nobody would expect a video.
        if (GetComponentInParent<ScrollView>() is { } list && !UiFocus.PlaceOf(list.Viewport).Contains(UiFocus.PlaceOf(_adImage.GetComponent<Box>()!).Center))
        {
            list.Show(GetComponent<Box>()!, glides: true);
            return;
        }
        StopStatusUpdater();
        OnAdsImpressionStarting();
        AD.OpenVideo(_adsPlacement, OnPlayed);
    }

    protected virtual void OnAdsImpressionStarting() => AdsImpressionStarting?.Invoke(this);

    protected virtual void OnAdImpressionComplete(IAdsImpressionResult result)
    {
        AdImpressionCompleted?.Invoke(this, result);
        AdImpressionComplete?.Invoke(this, result.IsWatched);
    }

    private void OnPlayed()
    {
        StartStatusUpdater();
        OnAdImpressionComplete(new AdsImpressionResult(isWatched: true));
    }

    private void StartStatusUpdater()
    {
        if (this.IsAlive() && IsActiveAndEnabled && _statusUpdater is null)
            _statusUpdater = StartRoutine(FollowStatus());
    }

    private bool StopStatusUpdater()
    {
        if (_statusUpdater is null)
            return false;
        StopRoutine(_statusUpdater);
        _statusUpdater = null;
        return true;
    }

    private IEnumerator<Wait> FollowStatus()
    {
        while (true)
        {
            var isAvailable = AD.IsVideoReady(_adsPlacement, isForUI: true);
            if (isAvailable != IsAdsAvailable)
            {
                IsAdsAvailable = isAvailable;
                UpdateView();
            }
            yield return Wait.UnscaledSeconds(StatusUpdaterInterval);
        }
    }
}
