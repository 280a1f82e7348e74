namespace Tidemark.Game;

// How the player places, turns and removes furniture.
public sealed partial class HomeScreen
{
    private static void ShowVfx(HomeProduct piece) => CustomVfx.Create(CustomVfxType.FxFirePoof, piece.Transform.Position);

    private void Fill(RoomObjectSelectTab page)
    {
        var owned = GameSettings.Instance.GetHomePartContentDescriptors(page.Type).FindAll(static part => Save.WasHomeProductPurchased(part.Id)).ConvertAll(static part => part.Id);
        (Func<string, bool> WasPlaced, Action<string> Press)? use = page.Type switch
        {
            HomeScreenType.Floor => (IsFloorSelected, SetFloor),
            HomeScreenType.Wall => (static id => Home?.IsWallSelected(id) == true, SetWalls),
            HomeScreenType.Interior or HomeScreenType.Decor => (static id => Home?.HasInteriorObject(id) == true, AddOrRemoveInteriorObject),
            _ => null,
        };
        if (use is var (wasPlaced, press))
            StartRoutine(page.Initialize(owned, wasPlaced, press, Pull));

        void Pull(string id, PointerEvent pointer)
        {
            if (IsFurniture(id))
                PullIntoRoom(id, pointer);
            else
                press(id);
        }
    }

    private static bool IsFurniture(string id) => GameSettings.Instance.GetHomePartContentDescriptor(id) is { } part && HomeProduct.IsFurniture(part);

    private static bool IsFloorSelected(string id) => Home is { } home && (IsFurniture(id) ? home.HasInteriorObject(id) : home.IsFloorSelected(id));

    private void SetFloor(string id)
    {
        if (IsFurniture(id))
        {
            AddOrRemoveInteriorObject(id);
            return;
        }
        Home?.SetFloor(id);
        Home?.SaveInteriorObjects();
    }

    private void SetWalls(string id)
    {
        Home?.SetWalls(id);
        Home?.SaveInteriorObjects();
    }

    private void AddOrRemoveInteriorObject(string id)
    {
        if (Home is not { } home)
            return;
        if (home.FindInteriorObject(id) is { } standing)
        {
            ShowVfx(standing);
            _interiorDragController.RemoveSelection();
            home.RemoveInteriorObject(standing);
            // Something may have stood on it.
            home.FixInteriorObjectPositions();
            return;
        }
        if (home.AddInteriorObject(id) is not { } piece)
            return;
        piece.Bounce();
        ShowVfx(piece);
        StartRoutine(TakeInHand(piece));
    }

    /// <summary>Brings a piece from the list to the pointer, even if it already stands in a room.</summary>
    private void PullIntoRoom(string id, PointerEvent pointer)
    {
        if (Home is not { CurrentRoom: { } room } home)
            return;
        if (home.FindInteriorObject(id) is { } other && other.Room != room)
            home.RemoveInteriorObject(other);
        StartRoutine(TakeInHand(room.FindInteriorObject(id) ?? room.AddInteriorObject(id), pointer));
    }

    /// <summary>Takes a piece into the hand, one physics step later: only then is it known what stands in its way.</summary>
    /// <param name="pointer">The pointer that has pulled the piece out of the list.</param>
    private IEnumerator<Wait> TakeInHand(InteriorObject piece, PointerEvent? pointer = null)
    {
        yield return Wait.PhysicsStep;
        _interiorDragController.Select(piece);
        // Another touch may have taken the piece out of the room meanwhile.
        if (pointer is null || Selected != piece)
            yield break;
        _interiorDragController.Carry(pointer);
        piece.Bounce();
        ShowVfx(piece);
    }

    private void OnTurnLeftButtonPressed() => Rotate(-90);
    private void OnTurnRightButtonPressed() => Rotate(90);

    private void Rotate(float angle)
    {
        if (Selected is { } piece && piece.SceneObject.Tag != InteriorObject.WallTag)
            piece.Rotate(angle);
    }

    private void OnPlaceButtonPressed()
    {
        Selected?.Bounce();
        _interiorDragController.RemoveSelection();
        Home?.SaveInteriorObjects(callback: GoOn);
    }

    /// <summary>Shows the list again after a piece was set down. A player who uses the keys finds the next new piece already in the focus frame.</summary>
    private void GoOn()
    {
        ShowList();
        // Otherwise the focus frame would go back to the piece that has just been set down.
        if (FocusFrame.AreKeysInUse)
            World.Ui.Focus.Goal = FindNewPiece() ?? _tabButtons.Find(tab => tab.ShowBadge && tab.Type != HomeScreenType)?.Button ?? _closeButton;
    }

    /// <summary>The button of the first new piece that is not placed yet, in the open list.</summary>
    private Button? FindNewPiece() => GetComponentsInChildren<RoomObjectSelectButton>().Find(static next => next.Role == FocusRole.Main)?.GetComponent<Button>();

    private void OnRemoveButtonPressed()
    {
        var piece = Selected;
        _interiorDragController.RemoveSelection();
        if (piece is not null)
        {
            ShowVfx(piece);
            Home?.RemoveInteriorObject(piece);
        }
        Home?.FixInteriorObjectPositions(ShowList);
    }

    private void ShowList()
    {
        if (!IsClosing)
            SwitchPanels(false);
    }
}
