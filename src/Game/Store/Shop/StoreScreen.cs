using System.Numerics;

namespace Tidemark.Game;

/// <summary>The store. Everything in it is paid by watching videos.</summary>
public sealed partial class StoreScreen : UIScreen<StoreScreen, StoreScreen.Parameters>
{
    private const float FadeTime = 0.2f;
    private const float RiseTime = 0.5f;
    private const float RiseHeight = 600;               // units

    [Authored] private Box _list = null!;
    [Authored] private ScrollView _scrollView = null!;
    [Authored] private LayoutGroup _rows = null!;
    [Authored] private LoomButton _backButton = null!;

    private bool _isLeaving;

    public void Close() => Close(null);

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Edition.GameCtrl.ShowBackCloseView && Interactable)
            Close();
    }

    protected override void OnCreated() => _backButton.OnClick += Close;

    protected override void OnLoaded(Parameters parameters)
    {
        World.Clock.Pause(this);
        AnalyticsHelper.TrackIAPOfferEvent("iap_store_open", "", parameters.Source);
        GenerateContent(parameters.Source);
        base.OnLoaded(parameters);
        SnapTo(parameters.SnapTo);
        Appear();
    }

    protected override void Close(object? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        ClosingStarted();
        World.Clock.Resume(this);
        World.Tweens.Kill(this);
        RootGroup!.FadeTo(0, FadeTime).SetTarget(this).SetUnscaled();
        Rise(0, -RiseHeight).OnCompleted(() => base.Close(null));
    }

    private void Appear()
    {
        SetInputActive(false);
        RootGroup!.Alpha = 0;
        RootGroup.FadeTo(1, FadeTime).SetTarget(this).SetUnscaled();
        Rise(-RiseHeight, 0).OnCompleted(() => SetInputActive(true));
    }

    private Tween Rise(float from, float to)
    {
        var place = _list.Position;
        return World.Tweens.To(() => from, height => _list.Position = place with { Y = place.Y + height }, to, RiseTime).SetTarget(this).SetEase(Ease.OutExpo).SetUnscaled();
    }

    /// <summary>Begins with a part of the store. Some parts are at the top anyway.</summary>
    private void SnapTo(SnappingResource resource)
    {
        var heap = resource switch
        {
            SnappingResource.Coins => _moneyGroup,
            SnappingResource.Gems => _gemGroup,
            SnappingResource.Scrolls => _scrollGroup,
            _ => null,
        };
        if (heap is not { SceneObject.IsActive: true })
            return;
        var content = _scrollView.Content;
        World.Ui.Layout(content);
        Span<Vector3> corners = stackalloc Vector3[4];
        heap.GetComponent<Box>()!.GetCorners(corners);
        var top = content.Transform.InverseTransformPoint(corners[1]).Y;
        var lowest = MathF.Max(0, content.Rect.Height - _scrollView.Viewport.Rect.Height);
        content.Position = content.Position with { Y = Math.Clamp(-(_rows.Padding.Top + top), 0, lowest) };
        // Keys begin there too, else they would lead back to the top.
        if (heap.GetComponentInChildren<Button>() is { } first)
            World.Ui.Focus.Choose(first);
    }

    /// <param name="SnapTo">What is seen first.</param>
    /// <param name="Source">What has opened it, for the statistics.</param>
    public sealed record Parameters(SnappingResource SnapTo = SnappingResource.None, string Source = "");
}
