namespace Tidemark.Game;

/// <summary>Takes back the player's leave to keep data about him. The button is there only where such rules hold, and once.</summary>
public sealed class RevokeGdprConsentButtonModule : LoomButtonModule
{
    [Authored] private SceneObject? _buttonHolder;

    protected override void OnCreated()
    {
        var isApplicable = Zephkit.Current.Pages.IsConsentApplicable == true;
        if (isApplicable)
            Button?.OnClick += Revoke;
        Show(isApplicable);
    }

    private void Revoke()
    {
        Button?.OnClick -= Revoke;
        Show(false);
        Zephkit.Current.Pages.RevokeConsent();
    }

    private void Show(bool isShown)
    {
        SceneObject.SetActive(isShown);
        _buttonHolder?.SetActive(isShown);
    }
}
