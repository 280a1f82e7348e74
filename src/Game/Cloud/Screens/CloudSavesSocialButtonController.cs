namespace Tidemark.Game;

/// <summary>The button that signs the player in for cloud saves, or out, with a field for the id that he has on another computer.</summary>
public sealed class CloudSavesSocialButtonController : Component
{
    private const string SignInKey = "play_services_in_key";
    private const string SignOutKey = "play_services_out_key";
    private const float HintTime = 1;                       // seconds, like all times here
    private const float OpeningTime = 0.3f;
    private const float ClosingTime = 0.2f;
    private const float ReadingTime = 3;
    private const int LongestId = 128;

    [Authored] private LoomButton _button = null!;
    [Authored] private SceneObject? _gameCenterIcon;
    [Authored] private SceneObject? _playServicesIcon;
    [Authored] private LocalizedTextModule _socialButtonText = null!;
    [Authored] private bool _changeText = true;
    [Authored] private LoomButton _loginInfoButton = null!;
    [Authored] private Transform _loginInfoPopup = null!;
    [Authored] private bool _showLoginInfoButton = true;
    [Authored] private OverlayLoadingController _loadingOverlay = null!;
    [Authored] private SceneObject _idEntry = null!;        // the field with the space around it
    [Authored] private InputField _idField = null!;

    private bool _isHintActive;
    private bool _isHintWaiting;
    private bool _isBusy;

    /// <summary>Raised with true after signing in, with false after signing out.</summary>
    public event Action<bool>? CloudSavesStatusChanged;

    /// <summary>Raised when a sign-in or sign-out is over and the waiting sign is gone, but not after an unknown id.</summary>
    public event Action? OverlayClosed;

    public void Init()
    {
        _button.OnClick += Change;
        _gameCenterIcon?.SetActive(false);
        _playServicesIcon?.SetActive(true);
        _loginInfoPopup.SceneObject.SetActive(false);
        _loginInfoButton.SceneObject.SetActive(_showLoginInfoButton);
        _loginInfoButton.OnClick += ShowInfo;
        _idField.Limit = LongestId;
        _idField.Submitted += _ => Change();
        Show(GameSaveData.Instance?.IsCloudSaveActivated == true);
    }

    public void SetAuthenticated() => Show(true);
    public void SetNotAuthenticated() => Show(false);

    protected override void OnDestroyed() => World.Tweens.Kill(_loginInfoPopup);

    private void Show(bool isSignedIn)
    {
        if (_changeText)
            _socialButtonText.Key = isSignedIn ? SignOutKey : SignInKey;
        if (_showLoginInfoButton)
            _loginInfoButton.SceneObject.SetActive(!isSignedIn);
        _idEntry.SetActive(!isSignedIn);
    }

    private void Change()
    {
        if (_isBusy)
            return;
        _isBusy = true;
        _loadingOverlay.Activate();
        if (GameSaveData.Instance?.IsCloudSaveActivated == true)
            CloudSavesHelper.DisableCloudSaves(() => Finish(isSignedIn: false));
        else if (_idField.Value.Trim() is { Length: > 0 } id)
            CloudSavesHelper.EnterId(id, OnIdEntered);
        else
            CloudSavesHelper.EnableCloudSaves(OnSignedIn);
    }

    private void OnIdEntered(IdAnswer answer)
    {
        if (answer != IdAnswer.Unknown)
        {
            OnSignedIn(answer == IdAnswer.SignedIn);
            return;
        }
        AlertsService.Instance.ShowHint("Nobody has this ID.", "id_unknown_key", ReadingTime);
        // The screen stays open, as the player will look for his typing mistake.
        if (this.IsAlive())
            _loadingOverlay.Deactivate(() => _isBusy = false);
    }

    private void OnSignedIn(bool isSignedIn)
    {
        if (isSignedIn)
            Finish(isSignedIn: true);
        else
            Fail();
    }

    private void Finish(bool isSignedIn)
    {
        GameSaveData.Instance?.IsCloudSaveActivated = isSignedIn;
        // The screen may be closed by now.
        if (!this.IsAlive())
            return;
        HideOverlay();
        _idField.Value = "";
        CloudSavesStatusChanged?.Invoke(isSignedIn);
        Show(isSignedIn);
    }

    private void Fail()
    {
        AlertsService.Instance.ShowHint("Failed to authenticate.", "auth_failed_key", HintTime);
        if (this.IsAlive())
            HideOverlay();
    }

    private void HideOverlay()
    {
        var closed = OverlayClosed;
        _loadingOverlay.Deactivate(() =>
        {
            _isBusy = false;
            if (this.IsAlive())
                closed?.Invoke();
        });
    }

    private void ShowInfo()
    {
        if (_isHintActive && !_isHintWaiting)
            return;
        World.Tweens.Kill(_loginInfoPopup);
        if (_isHintActive)
        {
            _loginInfoPopup.LocalScale = System.Numerics.Vector3.One;
            HideInfoLater();
            return;
        }
        _isHintActive = true;
        _loginInfoPopup.LocalScale = System.Numerics.Vector3.Zero;
        _loginInfoPopup.SceneObject.SetActive(true);
        _loginInfoPopup.ScaleTo(1, OpeningTime).SetEase(Ease.OutBack).SetTarget(_loginInfoPopup).SetUnscaled().OnCompleted(HideInfoLater);
    }

    private void HideInfoLater()
    {
        _isHintWaiting = true;
        _loginInfoPopup.ScaleTo(0, ClosingTime).SetDelay(ReadingTime).SetEase(Ease.InBack).SetTarget(_loginInfoPopup).SetUnscaled().OnCompleted(() =>
        {
            _loginInfoPopup.SceneObject.SetActive(false);
            _isHintActive = _isHintWaiting = false;
        });
    }
}
