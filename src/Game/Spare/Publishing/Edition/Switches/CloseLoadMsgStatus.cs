namespace Tidemark.Game.Edition;

/// <summary>Hides the advert strip while this object is there.</summary>
public sealed class CloseLoadMsgStatus : Component
{
    private bool _showingH;
    private bool _myShowLoadMsg;

    protected override void OnEnabled()
    {
        (_myShowLoadMsg, _showingH) = (AD.isLoadMsgOpened, AD.isShowingH);
        if (_myShowLoadMsg)
            AD.CloseLoadMsg();
    }

    protected override void OnDisabled()
    {
        if (!_myShowLoadMsg)
            return;
        Log.Info($"物体名称===003》{Name}");
        if (_showingH)
            AD.ShowLoadMsgH();
        else
            AD.ShowLoadMsgL();
    }
}
