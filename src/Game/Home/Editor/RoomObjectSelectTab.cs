using System.Numerics;

namespace Tidemark.Game;

/// <summary>A list of the player's things of one kind. He can drag a thing out of the list into the room.</summary>
public sealed class RoomObjectSelectTab : Component, IDragBegin, IDrag
{
    private const int ButtonsPerTick = 3;

    [Authored] private HomeScreenType _type = HomeScreenType.None;
    [Authored] private Transform _buttonRoot = null!;
    [Authored] private ScrollView _scrollRect = null!;
    [Authored] private Box _room = null!;               // the part of the screen that shows the room

    private readonly List<RoomObjectSelectButton> _buttons = [];
    private Func<string, bool>? _wasObjectPlaced;
    private Action<string, PointerEvent>? _pulledOut;
    private PointerEvent? _pull;                        // the drag that has not taken a thing out of the list yet
    private RoomObjectSelectButton? _pulled;
    private bool _isScroll;
    private GameSaveData? _save;
    private bool _keepsPlace;                           // whether the list keeps its scroll position when it is shown again

    public HomeScreenType Type => _type;

    /// <summary>Fills the list, a part in each tick.</summary>
    /// <param name="pulledOut">Called when a pointer takes a thing out of the list.</param>
    public IEnumerator<Wait> Initialize(List<string> ids, Func<string, bool> wasObjectPlaced, Action<string> buttonPressed, Action<string, PointerEvent> pulledOut)
    {
        (_wasObjectPlaced, _pulledOut) = (wasObjectPlaced, pulledOut);
        for (var i = 0; i < ids.Count; i++)
        {
            _buttons.Add(RoomObjectSelectButton.Create(ids[i], _buttonRoot, Press));
            if (i % ButtonsPerTick == 0)
                yield return Wait.Frame;
        }
        yield return Wait.Frame;
        ScrollToTop();
        UpdateButtonSelection();

        void Press(string id)
        {
            buttonPressed(id);
            UpdateButtonSelection();
        }
    }

    public void OnDragBegin(PointerEvent pointer) => (_pull, _pulled, _isScroll) = (pointer, pointer.Pressed?.GetComponent<RoomObjectSelectButton>(), false);

    public void OnDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressPosition) / World.Ui.Scale;
        if (pointer != _pull || _pulled is null || MathF.Max(way.X, way.Y) < PointerEvent.Pull)
            return;
        _isScroll |= way.Y >= way.X;
        if (_isScroll && !(_room.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point) && _room.Rect.Contains(point)) || !Group.LetsInteract(this))
            return;
        _pull = null;
        _pulledOut!(_pulled.Id, pointer);
        UpdateButtonSelection();
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.NewHomeProductCountChange += UpdateNewBadges;
        UpdateButtonSelection();
        UpdateNewBadges(false);
        if (!_keepsPlace)
            ScrollToTop();
    }

    protected override void OnDisabled()
    {
        _save?.NewHomeProductCountChange -= UpdateNewBadges;
        // While the player holds a piece, the panel with all lists is hidden. The list itself is then still active, and keeps its scroll position.
        _keepsPlace = SceneObject.IsActive;
    }

    private void UpdateNewBadges(bool hasNew) => _buttons.ForEach(static button => button.UpdateNewBadge());

    private void ScrollToTop() => _scrollRect.NormalizedPosition = Vector2.UnitY;

    private void UpdateButtonSelection()
    {
        foreach (var button in _buttons)
            button.Selected = _wasObjectPlaced!(button.Id);
    }
}
