using System.Numerics;

namespace Tidemark.Game;

// The list of messages. Only the visible rows exist, so that many messages cost no more than a few.
public sealed partial class EngineLogConsolePage
{
    private const float Gap = 6;                        // units between two rows

    [Authored] private LogRecordView _recordViewTemplate = null!;
    [Authored] private NestedScrollRect _scroll = null!;

    private readonly List<LogRecord> _shown = [];
    private readonly List<LogRecordView> _rows = [];
    private float _seenPlace = -1;
    private bool _isListStale = true;

    public AutoscrollMode Autoscroll
    {
        get;
        set
        {
            field = value;
            _autoscrollButton.Value = value == AutoscrollMode.Enabled;
            _isListStale |= value == AutoscrollMode.Enabled;
        }
    }

    private float RowHeight => _recordViewTemplate.GetComponent<Box>()!.Rect.Height + Gap;
    private float ScrolledBy { get => _scroll.Content.Position.Y; set => _scroll.Content.Position = _scroll.Content.Position with { Y = value }; }

    protected override void OnLateUpdate()
    {
        var end = MathF.Max(0, _shown.Count * RowHeight - _scroll.Viewport.Rect.Height);
        if (_isListStale)
        {
            FillList();
            end = MathF.Max(0, _shown.Count * RowHeight - _scroll.Viewport.Rect.Height);
            if (Autoscroll == AutoscrollMode.Enabled)
            {
                _scroll.Stop();
                ScrolledBy = end;
            }
        }
        else if (Autoscroll != AutoscrollMode.DisabledByButton && !_scroll.IsDragging && Autoscroll == AutoscrollMode.Enabled != ScrolledBy >= end - 1)
        {
            // The list was scrolled away from its end, or back to it.
            Autoscroll = Autoscroll == AutoscrollMode.Enabled ? AutoscrollMode.DisabledByScroll : AutoscrollMode.Enabled;
        }
        ShowRows();
    }

    private void FillList()
    {
        _shown.Clear();
        foreach (var record in _records)
        {
            if (Shows(1 << (int)record.LogType))
                _shown.Add(record);
        }
        _scroll.Content.Size = _scroll.Content.Size with { Y = _shown.Count * RowHeight };
        (_isListStale, _seenPlace) = (false, -1);
    }

    private void ShowRows()
    {
        if (_seenPlace == ScrolledBy)
            return;
        _seenPlace = ScrolledBy;
        var first = Math.Max(0, (int)(ScrolledBy / RowHeight));
        var count = Math.Min(_shown.Count - first, (int)(_scroll.Viewport.Rect.Height / RowHeight) + 2);
        for (var i = 0; i < Math.Max(count, _rows.Count); i++)
        {
            if (i == _rows.Count)
                AddRow();
            _rows[i].SceneObject.SetActive(i < count);
            if (i >= count)
                continue;
            _rows[i].Record = _shown[first + i];
            _rows[i].GetComponent<Box>()!.Position = new Vector2(0, -(first + i) * RowHeight);
        }
    }

    private void AddRow()
    {
        var row = World.Instantiate(_recordViewTemplate, _scroll.Content.Transform);
        row.Click += pressed => _recordDetailsView.Show(pressed.Record);
        _rows.Add(row);
    }
}
