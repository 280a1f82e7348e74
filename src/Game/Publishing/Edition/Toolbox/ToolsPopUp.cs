namespace Tidemark.Game.Edition;

/// <summary>Lets developers switch adverts off and on. Banners stay.</summary>
public sealed class ToolsPopUp : PopupScreen<ToolsPopUp, ToolsPopUp.Input, object>
{
    [Authored] private LoomToggle _adsToggle = null!;
    [Authored] private Text _label = null!;

    private bool _hasChanged;

    public sealed record Input;

    protected override void OnLoaded(Input parameters)
    {
        _adsToggle.InitWith(!GameTest.isSkipVideoAd);
        _adsToggle.OnValueChanged += isOn =>
        {
            _hasChanged = true;
            ShowState(isOn);
        };
        ShowState(_adsToggle.IsOn);
        base.OnLoaded(parameters);
    }

    protected override void Close(object? result)
    {
        if (_hasChanged)
            GameTest.isSkipVideoAd = GameTest.isSkipPlaqueAd = GameTest.skipLoadmsg = AD.haveNoAD = !_adsToggle.IsOn;
        base.Close(result);
    }

    private void ShowState(bool isOn) => _label.Value = "当前的广告状态为" + (isOn ? "开" : "关");
}
