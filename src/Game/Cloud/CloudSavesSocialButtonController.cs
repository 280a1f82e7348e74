namespace Tidemark.Game;

/// <summary>Signs the player in for cloud saves, or out.</summary>
public sealed class CloudSavesSocialButtonController : Component
{
    private const float HintTime = 1;

    [Authored] private LoomButton _button = null!;
    [Authored] private LocalizedTextModule _socialButtonText = null!;

    /// <summary>True after signing in, false after signing out.</summary>
    public event Action<bool>? CloudSavesStatusChanged;

    public void Init()
    {
        _button.OnClick += Change;
        ShowStatus();
    }

    private void Change()
    {
        // There is no server yet that could let him in.
        if (GameSaveData.Instance is not { IsCloudSaveActivated: true } save)
        {
            AlertsService.Instance.ShowHint("Failed to authenticate.", "auth_failed_key", HintTime);
            return;
        }
        save.IsCloudSaveActivated = false;
        CloudSavesStatusChanged?.Invoke(false);
        ShowStatus();
    }

    private void ShowStatus() => _socialButtonText.Key = GameSaveData.Instance?.IsCloudSaveActivated == true ? "play_services_out_key" : "play_services_in_key";
}
