namespace Tidemark.Game;

/// <summary>Lays a handle over each piece in the room while the player uses keys. The handles appear after the list of furniture, so that the focus frame starts there.</summary>
public sealed class PieceHandles : Component
{
    [Authored] private PieceHandle _template = null!;
    [Authored] private InteriorDragController _dragController = null!;
    [Authored] private LoomButton _placeButton = null!;
    [Authored] private Group _list = null!;

    private readonly List<PieceHandle> _handles = [];
    private bool _wereKeysInUse;
    private bool _hasListCome;

    protected override void OnEnabled() => _dragController.SelectionChanged += Grip;
    protected override void OnDisabled() => _dragController.SelectionChanged -= Grip;

    protected override void OnLateUpdate()
    {
        Follow();
        var areKeysInUse = FocusFrame.AreKeysInUse;
        // The player may take a piece with the mouse and then move it with the arrow keys.
        if (areKeysInUse && !_wereKeysInUse)
            Grip();
        _wereKeysInUse = areKeysInUse;
    }

    private void Follow()
    {
        _hasListCome |= _list.Alpha > 0 || _dragController.Selected is not null;
        var pieces = _hasListCome && FocusFrame.AreKeysInUse ? HomeRoomSet.Instance?.CurrentRoom?.InteriorObjects ?? [] : [];
        while (_handles.Count < pieces.Count)
        {
            _handles.Add(World.Instantiate(_template, Transform));
            _handles[^1].Initialize(_dragController, _placeButton);
        }
        for (var i = 0; i < _handles.Count; i++)
            _handles[i].Follow(i < pieces.Count ? pieces[i] : null);
    }

    /// <summary>Lets the arrow keys move the piece that has just come into the hand.</summary>
    private void Grip()
    {
        if (!FocusFrame.AreKeysInUse || _dragController.Selected is not { } piece)
            return;
        Follow();
        if (_handles.Find(handle => handle.Piece == piece) is { } handle)
            handle.Grip();
    }
}
