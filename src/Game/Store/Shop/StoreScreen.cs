using System.Numerics;

namespace Tidemark.Game;

/// <summary>The store, in which the player pays by watching videos.</summary>
public sealed partial class StoreScreen : UIScreen<StoreScreen, StoreScreen.Parameters>
{
    private const float FadeTime = 0.2f;
    private const float RiseTime = 0.5f;
    private const float RiseHeight = 600;               // units
    private const float ScrollTime = 0.25f;

    [Authored] private Box _list = null!;
    [Authored] private ScrollView _scrollView = null!;
    [Authored] private LayoutGroup _rows = null!;
    [Authored] private LoomButton _backButton = null!;

    private Parameters _parameters = new();
    private bool _isLeaving;

    public void Close() => Close(null);

    /// <summary>Scrolls to the coins, gems or scrolls. For everything else the store stays where it is.</summary>
    public void SnapTo(SnappingResource resource, bool animate)
    {
        var group = resource switch
        {
            SnappingResource.Coins => _moneyGroup,
            SnappingResource.Gems => _gemGroup,
            SnappingResource.Scrolls => _scrollGroup,
            _ => null,
        };
        if (group is not { SceneObject.IsActive: true })
            return;
        SetScrollPosition(GetScrollPosition(group.GetComponent<Box>()!, forceRebuildLayout: true), forceRebuildLayout: false, animate);
        // The focus frame starts here too, or the first key would scroll back to the top.
        if (group.GetComponentInChildren<Button>() is { } first)
            World.Ui.Focus.Choose(first);
    }

    /// <summary>Scrolls to a height from <see cref="GetScrollPosition"/>, or as far as the page goes.</summary>
    /// <param name="forceRebuildLayout">Whether cards have just come or gone, so that the page must be laid out again first.</param>
    public void SetScrollPosition(float y, bool forceRebuildLayout, bool animate)
    {
        var content = _scrollView.Content;
        if (forceRebuildLayout)
            World.Ui.Layout(content);
        var lowest = MathF.Max(0, content.Rect.Height - _scrollView.Viewport.Rect.Height);
        var place = content.Position with { Y = Math.Clamp(-(_rows.Padding.Top + y), 0, lowest) };
        if (animate)
            content.DOMoveAnchoredPosition(place, ScrollTime).SetTarget(this).SetUnscaled();
        else
            content.Position = place;
    }

    /// <summary>The height at which a part of the page begins.</summary>
    /// <param name="forceRebuildLayout">Whether cards have just come or gone, so that the page must be laid out again first.</param>
    public float GetScrollPosition(Box root, bool forceRebuildLayout)
    {
        var content = _scrollView.Content;
        if (forceRebuildLayout)
            World.Ui.Layout(content);
        Span<Vector3> corners = stackalloc Vector3[4];
        root.GetCorners(corners);
        return content.Transform.InverseTransformPoint(corners[1]).Y;
    }

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => GoBack(args);

    protected override void OnCreated()
    {
        _backButton.OnClick += Close;
        BindArrows();
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _parameters = parameters;
        World.Clock.Pause(this);
        AnalyticsHelper.TrackIAPOfferEvent("iap_store_open", "", parameters.Source);
        GenerateContent();
        base.OnLoaded(parameters);
        SnapTo(parameters.SnapTo, animate: false);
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

    /// <param name="SnapTo">The part of the store that is seen first.</param>
    /// <param name="Source">What has opened the store, for the statistics.</param>
    public sealed record Parameters(SnappingResource SnapTo = SnappingResource.None, string Source = "");
}
