using System.Numerics;

namespace Tidemark.Game;

/// <summary>Scrolls a row of pages, and comes to rest at a whole page.</summary>
public sealed class ConsoleDashboardScroll : Component, INeedsBox, IDragBegin, IDrag, IDragEnd
{
    private const float Overshoot = 50;                 // units that the row moves beyond its first or last page before it comes back
    private const float Sharpness = 10;                 // the higher, the faster a motion begins
    private const int RestingTicks = 4;

    [Authored] private ScrollView _scroll = null!;
    [Authored] private Grid _grid = null!;
    [Authored] private float _inertia = 5;
    [Authored] private float _speed = 2;                // a move takes 1 / speed seconds

    private Vector2 _lastContentPosition;
    private Vector2 _lastTouchPoint;
    private Vector2 _lastTouchStep;
    private long _lastTouchFrame;
    private Vector2 _inertiaStartPoint;
    private Vector2 _inertiaDelta;
    private float _inertiaProgress = 1;
    private float _inertiaSpeed = 1;

    public event Action? ContentPositionChanged;

    public Vector2 ContentPosition { get => _scroll.Content.Position; set => SetContentPosition(value, reset: true); }
    public Vector2 ViewportSize => _scroll.Viewport.Rect.Size;
    public Vector2 ContentSize => _scroll.Content.Rect.Size;
    public Vector2 CellSize => _grid.Cell;
    public Vector2 CellSizeWithSpacing => _grid.Cell + _grid.Spacing;

    public (int X, int Y) GridDimensions => (Columns, Columns > 0 ? 1 : 0);

    /// <summary>The number of pages.</summary>
    internal int Columns { get => _grid.Columns; set => _grid.Columns = value; }

    public void SetContentPosition(Vector2 position, bool reset)
    {
        if (reset)
            CancelSnapping();
        _scroll.Content.Position = position;
    }

    /// <summary>The page nearest to a position of the row; -1 -1 before the pages have a size.</summary>
    public (int X, int Y) GetCellIndex(Vector2 position)
    {
        var cell = CellSizeWithSpacing;
        return cell.X <= 0 || cell.Y <= 0 ? (-1, -1) : ((int)MathF.Round(-position.X / cell.X), (int)MathF.Round(-position.Y / cell.Y));
    }

    public Vector2 GetNearestContentPosition(Vector2 position)
    {
        var cell = CellSizeWithSpacing;
        return cell.X <= 0 || cell.Y <= 0 ? position : new Vector2(MathF.Round(position.X / cell.X), MathF.Round(position.Y / cell.Y)) * cell;
    }

    /// <summary>Turns to a page. If there is no such page, the row moves a little and comes back.</summary>
    /// <returns>The page to which the row really turns; -1 -1 for none.</returns>
    public (int X, int Y) SnapToCell(int x, int y, bool animate)
    {
        var (cell, (columns, rows)) = (CellSizeWithSpacing, GridDimensions);
        if (cell.X <= 0 || cell.Y <= 0 || columns <= 0)
            return (-1, -1);
        var (column, overX) = Limit(x, columns);
        var (row, overY) = Limit(y, rows);
        SnapToPosition(new Vector2(overX - column * cell.X, overY - row * cell.Y), overX != 0 || overY != 0 ? 3 * _speed : _speed, animate);
        return (column, row);

        static (int, float) Limit(int wanted, int count) => wanted < 0 ? (0, Overshoot) : wanted >= count ? (count - 1, -Overshoot) : (wanted, 0);
    }

    /// <param name="speed">The move takes 1 / speed seconds; 0 for the usual speed.</param>
    public void SnapToPosition(Vector2 position, float speed, bool animate)
    {
        if (!animate)
        {
            SetContentPosition(position, reset: true);
            return;
        }
        _inertiaSpeed = speed > 0 ? speed : _speed;
        _inertiaStartPoint = ContentPosition;
        _inertiaDelta = position - ContentPosition;
        _inertiaProgress = 0;
    }

    public void CancelSnapping() => _inertiaProgress = 1;

    public void OnDragBegin(PointerEvent pointer)
    {
        CancelSnapping();
        (_lastTouchPoint, _lastTouchStep) = (Convert(pointer), Vector2.Zero);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var point = Convert(pointer);
        // The first report of a drag repeats the place that OnDragBegin has just noted.
        if (point == _lastTouchPoint)
            return;
        (_lastTouchStep, _lastTouchPoint, _lastTouchFrame) = (point - _lastTouchPoint, point, World.Clock.Frame);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        // If the finger rests before it lets go, the row is not thrown.
        var isThrown = World.Clock.Frame - _lastTouchFrame < RestingTicks;
        var projected = ContentPosition + (isThrown ? _lastTouchStep * _inertia : Vector2.Zero);
        var hidden = Vector2.Max(Vector2.Zero, ContentSize - ViewportSize);
        SnapToPosition(Vector2.Clamp(GetNearestContentPosition(projected), -hidden, Vector2.Zero), _speed, animate: true);
    }

    protected override void OnCreated() => GetComponent<Box>()!.Resized += FitCells;

    protected override void OnEnabled() => FitCells();

    protected override void OnLateUpdate()
    {
        if (_inertiaProgress < 1)
        {
            _inertiaProgress += World.Clock.UnscaledDeltaTime * _inertiaSpeed;
            var share = _inertiaProgress < 1 ? 1 - MathF.Pow(2, -Sharpness * _inertiaProgress) : 1;
            SetContentPosition(_inertiaStartPoint + _inertiaDelta * share, reset: false);
        }
        if (Vector2.DistanceSquared(ContentPosition, _lastContentPosition) < 1e-10f)
            return;
        _lastContentPosition = ContentPosition;
        ContentPositionChanged?.Invoke();
    }

    /// <summary>Makes each page fill the view, and stays at the same page.</summary>
    private void FitCells()
    {
        var (page, size) = (GetCellIndex(ContentPosition).X, ViewportSize - new Vector2(_grid.Padding.Across, _grid.Padding.Upright));
        if (size == _grid.Cell)
            return;
        _grid.Cell = size;
        if (page >= 0)
            SnapToCell(Math.Min(page, Math.Max(0, Columns - 1)), 0, animate: false);
    }

    private Vector2 Convert(PointerEvent pointer) => GetComponent<Box>()!.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point) ? point : _lastTouchPoint;
}
