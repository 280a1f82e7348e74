namespace Tidemark.Game;

/// <summary>A screen that sells things one after the other, in a column from the lowest up.</summary>
public abstract class TrackScreen<TScreen, TParameters, TItem> : UIScreen<TScreen, TParameters, object>, IGameplayScreen
    where TScreen : TrackScreen<TScreen, TParameters, TItem>
    where TItem : TrackItemView
{
    private const float SpaceAtTop = 250;                   // units; the screen scrolls at most this far past the highest thing
    private const float RiseWay = 600;
    private const float RiseTime = 0.5f;                    // seconds, like all times here
    private const float FadeTime = 0.2f;
    private const float MoveTime = 0.4f;

    [Authored] private Group _rootContent = null!;
    [Authored] private LoomButton _backButton = null!;
    [Authored] private TItem _itemTemplate = null!;
    [Authored] private Box _itemsRoot = null!;
    [Authored] private Box _itemsViewport = null!;
    [Authored] private Box _progressBarFillRect = null!;
    [Authored] private ResearchLabBlueprintPurchasingPreview _purchasingPreview = null!;

    private bool _isLeaving;

    public IReadOnlyList<TItem> Items => ItemList;

    /// <summary>The index of the thing that the player can buy now, else of the last one that he owns. It is -1 if there is neither.</summary>
    public int ActiveIndex { get; private set; } = -1;

    protected List<TItem> ItemList { get; } = [];
    protected ResearchLabBlueprintPurchasingPreview PurchasingPreview => _purchasingPreview;

    private float ItemHeight => ItemList.Count > 0 ? ItemList[0].GetComponent<Box>()!.Rect.Height : 0;

    public void Close() => Close(null);

    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args) => GoBack(args);

    protected TItem AddItem()
    {
        var item = World.Instantiate(_itemTemplate, _itemsRoot.Transform);
        // The first child is the line behind the column. A new thing comes right after that, and so stands above all earlier things.
        item.Transform.SiblingIndex = 1;
        item.CloseScreen += Close;
        ItemList.Add(item);
        return item;
    }

    /// <summary>Scrolls to this thing at once.</summary>
    protected void StartAt(int index)
    {
        ActiveIndex = index;
        ForceRebuildLayoutImmediate();
        _progressBarFillRect.Size = _progressBarFillRect.Size with { Y = GetProgressBarSize() };
        if (index >= 0)
            _itemsRoot.Position = _itemsRoot.Position with { Y = GetScrollPosition(index) };
    }

    /// <summary>Shows that something was bought, and then scrolls to this thing.</summary>
    protected Sequence Advance(int index)
    {
        StopUpdating();
        var sequence = World.Tweens.Sequence();
        sequence.SetId(_itemsRoot).SetUnscaled();
        if (ActiveIndex >= 0 && ActiveIndex < ItemList.Count && ItemList[ActiveIndex] is var item && item.AnimateUpdateState(index) is { } change)
        {
            if (item.ActiveState == TrackItemView.State.Purchased)
            {
                ShowInPreview(item);
                sequence.Append(_purchasingPreview.Show()).Join(change);
            }
            else
            {
                sequence.Append(change);
            }
        }
        if (index == ActiveIndex)
            return sequence;
        ActiveIndex = index;
        sequence.Append(World.Tweens.To(() => _progressBarFillRect.Size.Y, height => _progressBarFillRect.Size = _progressBarFillRect.Size with { Y = height }, GetProgressBarSize(), MoveTime));
        if (index >= 0 && index < ItemList.Count)
        {
            sequence.Join(World.Tweens.To(() => _itemsRoot.Position.Y, y => _itemsRoot.Position = _itemsRoot.Position with { Y = y }, GetScrollPosition(index), MoveTime));
            if (ItemList[index].AnimateUpdateState(index) is { } next)
                sequence.Append(next);
        }
        return sequence;
    }

    protected virtual void ShowInPreview(TItem item) { }

    protected override void OnLoaded(TParameters parameters)
    {
        _backButton.OnClick += Close;
        StartRoutine(HoldFoes());
        base.OnLoaded(parameters);
        var place = _rootContent.Transform.LocalPosition;
        (_rootContent.Alpha, _rootContent.Transform.LocalPosition) = (0, place - RiseWay * System.Numerics.Vector3.UnitY);
        _rootContent.FadeTo(1, RiseTime).SetTarget(this).SetUnscaled();
        _rootContent.Transform.LocalMoveTo(place, RiseTime).SetEase(Ease.OutCubic).SetTarget(this).SetUnscaled();
    }

    protected override void Close(object? result)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        ClosingStarted();
        World.Tweens.Kill(this);
        RootGroup!.FadeTo(0, FadeTime).SetTarget(this).SetUnscaled().OnCompleted(() => base.Close(null));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopUpdating();
    }

    private void StopUpdating()
    {
        World.Tweens.Kill(_itemsRoot);
        _purchasingPreview.SceneObject.SetActive(false);
        ItemList.ForEach(static item => item.KillTweens());
    }

    /// <summary>The length of the bar, from the lowest thing to the active one.</summary>
    private float GetProgressBarSize() => ItemHeight * Math.Max(0, ActiveIndex);

    private float GetScrollPosition(int index)
    {
        var lowest = Math.Min(0, _itemsViewport.Rect.Height - Math.Min(_itemsRoot.Rect.Height, ItemHeight * ItemList.Count + SpaceAtTop));
        return Math.Clamp(ItemHeight * (1 - index), lowest, 0);
    }
}
