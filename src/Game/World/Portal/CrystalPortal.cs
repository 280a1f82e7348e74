namespace Tidemark.Game;

/// <summary>The old portal, which opens when its stones are set.</summary>
public sealed class CrystalPortal : Component
{
    private const float FadeTime = 0.1f;                    // seconds, like all times here
    private const float OpeningTime = 7;
    private const float PulsePeriod = 0.1f;
    private const float BridgeDelay = 0.2f;
    private const float BridgeTime = 1;

    [Authored] private LimitedResourceReceiver _receiver = null!;
    [Authored] private LimitedResourceReceiver _bridgeReceiver = null!;
    [Authored] private List<PortalStone> _portalStones = [];
    [Authored] private SceneObject? _star;                  // shines once all stones are set
    [Authored] private Vfx _activationVfx = null!;
    [Authored] private Animator _animator = null!;
    [Authored] private AudioClip? _earthShakeSfx;
    [Authored] private AudioClip? _stoneMoveSfx;
    [Authored] private AudioClip? _stoneInsert;
    [Authored] private float _doorOpenTime = 5;

    private Routine? _trembling;

    public void ShowUI(float value)
    {
        GameHudManager.Instance?.ShowGameGroup(value, FadeTime);
        GameSession.Instance?.SetCanvasGroupsAlpha(value, FadeTime);
    }

    protected override void OnEnabled()
    {
        _bridgeReceiver.Full += OnBridgeReceiverFull;
        _receiver.ResourceViewReceived += OnResourceViewReceived;
        if (_receiver.IsFull)
        {
            _animator.SetTrigger("FastOpen");
            HideSocket();
        }
        else
        {
            _receiver.Full += OnReceiverFull;
        }
        // An open portal shows all its stones, even if its storage no longer holds them.
        _star?.SetActive(_receiver.IsFull);
        foreach (var stone in _portalStones)
            stone.SetActive(_receiver.IsFull || _receiver.ResourceStorage.GetResource(stone.ResourceType) > 0);
    }

    protected override void OnDisabled()
    {
        _bridgeReceiver.Full -= OnBridgeReceiverFull;
        _receiver.ResourceViewReceived -= OnResourceViewReceived;
        _receiver.Full -= OnReceiverFull;
    }

    private static void PlaySfx(AudioClip? clip) => SoundFennelger.Instance?.PlaySfx(clip);

    private void OnBridgeReceiverFull() => GameplayCamera.Instance?.FocusTarget(this, Transform, BridgeDelay, BridgeTime);

    private void OnResourceViewReceived(ResourceType type)
    {
        PlaySfx(_stoneInsert);
        _portalStones.Find(stone => stone.ResourceType == type)?.SetActive(true);
    }

    private void OnReceiverFull()
    {
        _receiver.Full -= OnReceiverFull;
        Moments.Current.Begin(MomentRank.Triumph, OpeningTime);
        ShowUI(0);
        if (GameplayCamera.Instance is { } camera)
        {
            camera.FocusTarget(this, Transform, 0, OpeningTime, Open, Rest);
            return;
        }
        Open();
        Rest();
    }

    private void Open()
    {
        HideSocket();
        _activationVfx.Play();
        GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.CrystalPortal, 1);
        _trembling = StartRoutine(Tremble());
        StartRoutine(PlaySounds());
        _animator.SetTrigger("Open");
        _star?.SetActive(true);
    }

    private void Rest()
    {
        StopRoutine(_trembling);
        ShowUI(1);
        _activationVfx.Stop();
    }

    /// <summary>An open portal asks for no stones any more.</summary>
    private void HideSocket() => _receiver.SceneObject.SetActive(false);

    private IEnumerator<Wait> Tremble()
    {
        while (true)
        {
            PressFeedback.Haptics?.DoFeedback(HapticFeedbackType.LightImpact);
            yield return Wait.Seconds(PulsePeriod);
        }
    }

    private IEnumerator<Wait> PlaySounds()
    {
        PlaySfx(_earthShakeSfx);
        yield return Wait.Seconds(_doorOpenTime);
        PlaySfx(_stoneMoveSfx);
    }

    /// <summary>A stone in the portal's ring and its lines of light, seen once the player has set the stone.</summary>
    private sealed class PortalStone
    {
        [Authored] private SceneObject _object = null!;

        [field: Authored] public ResourceType ResourceType { get; private set; }

        public void SetActive(bool value) => _object.SetActive(value);
    }
}
