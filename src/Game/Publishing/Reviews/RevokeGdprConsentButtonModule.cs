namespace Tidemark.Game;

/// <summary>Withdraws the player's consent to keep data about him. The button is seen only where the law asks for it.</summary>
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
