namespace Tidemark.Game;

// Signing in, so that the save is kept on the game server too.
public sealed partial class SettingsScreen
{
    private const float HintTime = 1;

    [Authored] private SceneObject _account = null!;
    [Authored] private CloudSavesSocialButtonController _socialButton = null!;
    [Authored] private LoomButton _copyIdButton = null!;
    [Authored] private Text _idText = null!;
    [Authored] private SceneObject _idNote = null!;                 // says that the id is a secret

    private void InitAccount()
    {
        var isEnabled = GameSettings.Instance.CloudSaveSettings.IsEnabled;
        _account.SetActive(isEnabled);
        if (!isEnabled)
            return;
        _socialButton.Init();
        _socialButton.CloudSavesStatusChanged += ShowId;
        _copyIdButton.OnClick += CopyId;
        ShowId(GameSaveData.Instance?.IsCloudSaveActivated == true);
    }

    private void ShowId(bool isActive)
    {
        _copyIdButton.SceneObject.SetActive(isActive);
        _idNote.SetActive(isActive);
        if (isActive)
            _idText.Value = LocalizationService.Instance.GetLocalizedString("social_id_key", SocialUtilities.TrimShortSocialID(SocialUser.Current.Id));
    }

    private void CopyId()
    {
        World.Platform.Window.Clipboard = SocialUser.Current.Id;
        AlertsService.Instance.ShowHint("Your ID was copied to the clipboard!", "social_id_copied_key", HintTime);
    }
}
