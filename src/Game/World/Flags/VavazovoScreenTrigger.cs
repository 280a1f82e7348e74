namespace Tidemark.Game;

/// <summary>Offers the editor for flag and name while the player stands at a flagpole.</summary>
public sealed class VavazovoScreenTrigger : ResourceCollectorTrigger, FlagNameScreenHandler
{
    [Authored] private Transform? _anchor;                  // where the button hovers; null for this object

    private FlagNameScreenButton? _flagNameScreenButton;

    public void ShowFlagNameScreen() => VavazovoScreen.ShowFor(GameSaveData.Current.CurrentLocation);

    public void ShowButton() => _flagNameScreenButton ??= FlagNameScreenButton.Create(this, _anchor ?? Transform);

    public void HideButton()
    {
        if (_flagNameScreenButton.IsAlive())
            _flagNameScreenButton.HideAndDestroy();
        _flagNameScreenButton = null;
    }

    protected override void OnBeginInteraction(ResourceCollector target) => ShowButton();
    protected override void OnEndInteraction(ResourceCollector target) => HideButton();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideButton();
    }
}
