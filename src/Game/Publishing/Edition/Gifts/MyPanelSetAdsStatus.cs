using System.Globalization;

namespace Tidemark.Game.Edition;

/// <summary>Arranges the adverts around a panel. It can also switch off the panel's buttons for a moment, so that nobody touches an advert by mistake.</summary>
public sealed class MyPanelSetAdsStatus : Component
{
    private const int NoIndex = 999;
    private const float PlaqueDelay = 1;                // seconds of real time
    private const float ButtonDelay = 1.5f;             // seconds of real time

    [Authored] private bool _showLoadMsg;
    [Authored] private bool _showLoadMsgLow;            // the advert strip is below the panel, not above
    [Authored] private List<SceneObject> _needHideGo = [];
    [Authored] private List<Button> _btnInteractable = [];
    [Authored] private bool _showPlaque = true;
    [Authored] private string _plaqueNameStr = "";
    [Authored] private int _plaqueIndex = NoIndex;      // the panel's number in the statistics
    [Authored] private bool _shouldShowBanner = true;
    [Authored] private bool _xiaomiCloseBanner;

    // Needed to bring the adverts back to their old places when the panel goes.
    private bool _myShowLoadMsg;
    private bool _hasMovedLoadMsg;
    private bool _bannerShowStatus;
    private bool _changeBannerStatus;

    protected override void OnEnabled()
    {
        // While a hand or a shade shows the player what to touch, there is no room for the strip.
        if (GameCtrl.inst.IsVisibleTutorial)
            _showLoadMsg = false;
        if (_showLoadMsg)
            OpenAdsStatus();
        OpenUiBannerStatus();
        StartRoutine(ShowButtonsLater());
        if (_showPlaque)
            StartRoutine(ShowPlaqueLater());
    }

    protected override void OnDisabled()
    {
        if (_showLoadMsg)
            CloseAdsStatus();
        CloseUiBannerStatus();
    }

    private static void ShowStrip(bool isLow)
    {
        if (isLow)
            AD.ShowLoadMsgL();
        else
            AD.ShowLoadMsgH();
    }

    private void OpenAdsStatus()
    {
        Log.Info($"物体名称===001》{Name}");
        _myShowLoadMsg = AD.isLoadMsgOpened;
        _hasMovedLoadMsg = _myShowLoadMsg && AD.isShowingH == _showLoadMsgLow;
        if (_hasMovedLoadMsg)
            AD.CloseLoadMsg();
        if (_hasMovedLoadMsg || !_myShowLoadMsg)
            ShowStrip(_showLoadMsgLow);
    }

    private void CloseAdsStatus()
    {
        Log.Info($"物体名称===002》{Name}");
        if (_hasMovedLoadMsg || !_myShowLoadMsg)
            AD.CloseLoadMsg();
        if (_hasMovedLoadMsg)
            ShowStrip(!_showLoadMsgLow);
    }

    private void OpenUiBannerStatus()
    {
        _bannerShowStatus = AD.isBannerShowing;
        var isWanted = _shouldShowBanner && !(GameTest.isXiaomiChanel && _xiaomiCloseBanner);
        _changeBannerStatus = isWanted != _bannerShowStatus;
        if (_changeBannerStatus)
            SetBanner(isWanted);
    }

    private void CloseUiBannerStatus()
    {
        if (_changeBannerStatus)
            SetBanner(_bannerShowStatus);
    }

    private static void SetBanner(bool isShown)
    {
        if (isShown)
            AD.OpenBanner();
        else
            AD.CloseBanner();
    }

    private void SetCloseEnable(bool visible)
    {
        foreach (var place in _needHideGo)
            place.SetActive(visible);
        foreach (var button in _btnInteractable)
            button.IsInteractable = visible;
    }

    private IEnumerator<Wait> ShowButtonsLater()
    {
        SetCloseEnable(false);
        yield return Wait.UnscaledSeconds(ButtonDelay);
        SetCloseEnable(true);
    }

    private IEnumerator<Wait> ShowPlaqueLater()
    {
        yield return Wait.UnscaledSeconds(PlaqueDelay);
        if (_plaqueNameStr == "")
        {
            Log.Error("============================》》》》》》》》》》》广告名称为空");
            yield break;
        }
        if (_plaqueIndex != NoIndex)
            MyGameTj.self_Plaque(_plaqueNameStr, _plaqueIndex.ToString(CultureInfo.InvariantCulture));
        if (!GameCtrl.inst.IsVisibleTutorial)
            AD.OpenPlaque(_plaqueNameStr);
    }
}
