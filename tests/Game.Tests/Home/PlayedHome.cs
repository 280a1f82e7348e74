using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>The hero in his swept first room, with the furniture editor at hand.</summary>
internal sealed class PlayedHome : IDisposable
{
    /// <param name="owned">The ids of furniture that the player owns.</param>
    public PlayedHome(params string[] owned)
    {
        Level = new PlayedLevel(GameSaveData.HomeName);
        Save.IntroWasPassed = true;
        Save.SetRoomCleaned(HomeRoomType.DefaultRoom, 3);
        foreach (var id in owned)
            Save.PurchaseHomeProduct(id);
        Return();
    }

    public PlayedLevel Level { get; }
    public GameSaveData Save => Level.Save;
    public World World => Level.World;
    public HomeRoom Room => Home.Rooms[0];
    public HomeRoomSet Home => HomeRoomSet.Instance!;
    public HomeScreen Editor => UIScreenLayout.FindScreen<HomeScreen>()!;
    public HomeRoomContainer Record => Save.GetRoom(HomeRoomType.DefaultRoom);

    /// <summary>Starts the game anew, and comes in.</summary>
    public void Return(bool isKilled = false)
    {
        Level.Restart(isKilled: isKilled);
        Level.Run(2);
        Level.Walk(Key.Up, 0.3f);
        Level.Run(0.5f);
    }

    public void Open()
    {
        World.Ui.Click(World.Find<SwitchHomeEditorButton>()!.GetComponent<Button>()!);
        Assert.True(World.RunUntil(() => Editor is not null, 3));
        Level.Run(0.7f);
    }

    /// <summary>Touches a piece in the list of furniture.</summary>
    public void Choose(string id)
    {
        World.RunUntil(() => World.Find<Alert>() is null, 3);
        var type = GameSettings.Instance.GetHomePartContentDescriptor(id)!.ScreenType;
        World.Ui.Click(Editor.GetComponentsInChildren<HomeScreenTab>().Find(tab => tab.Type == type)!.GetComponent<Button>()!);
        Level.Run(0.1f);
        var button = Editor.GetComponentsInChildren<RoomObjectSelectButton>().Find(button => button.Id == id)!;
        button.GetComponentInParent<ScrollView>()!.Show(button.GetComponent<Box>()!);
        World.Ui.Click(button.GetComponent<Button>()!);
        Level.Run(0.6f);
    }

    public void Press(string name)
    {
        World.Ui.Click(Editor.SceneObject.Find(name)!.GetComponent<Button>()!);
        Level.Run(0.6f);
    }

    public InteriorObject Put(string id)
    {
        Choose(id);
        Press("Place/Set");
        return Home.FindInteriorObject(id)!;
    }

    /// <summary>Pulls a piece with the mouse, by the middle of its lower edge.</summary>
    public void Drag(InteriorObject piece, Vector3 to)
    {
        var (touch, from) = (World.Find<TouchZone>()!, piece.Transform.Position);
        World.Ui.Press(touch, See(from + Vector3.UnitY * 0.3f));
        for (var share = 0.1f; share <= 1.01f; share += 0.1f)
        {
            World.Ui.DragTo(See(Vector3.Lerp(from, to, share) + Vector3.UnitY * 0.3f));
            World.Tick();
        }
        World.Ui.Release();
        Level.Run(0.2f);
    }

    /// <summary>Pulls a piece out of the list of furniture, first along the list or to the side, and then into the room.</summary>
    /// <param name="pointer">The mouse or a finger, which carries things above itself.</param>
    /// <param name="begin">The first part of the pull, in units of the interface.</param>
    public void Pull(string id, int pointer, Vector2 begin, Vector3 to)
    {
        var card = Editor.GetComponentsInChildren<RoomObjectSelectButton>().Find(button => button.Id == id)!;
        var (input, start) = (World.Input, UiFocus.PlaceOf(card).Center);
        var turn = start + begin * World.Ui.Scale;
        input.PressPointer(pointer, start);
        Level.Run(0.05f);
        for (var share = 0.2f; share <= 1.01f; share += 0.2f)
        {
            input.MovePointer(pointer, Vector2.Lerp(start, turn, share));
            World.Tick();
        }
        // The list is gone as soon as a piece is in the hand.
        Level.Run(0.4f);
        for (var share = 0.1f; share <= 1.01f; share += 0.1f)
        {
            input.MovePointer(pointer, Vector2.Lerp(turn, Aim(), share));
            World.Tick();
        }
        input.ReleasePointer(pointer, Aim());
        Level.Run(0.5f);

        // It hangs at its middle.
        Vector2 Aim() => See(to with { Y = Home.FindInteriorObject(id)?.Collider.Bounds.Center.Y ?? 0 }) - (pointer == PointerChange.Mouse ? 0 : 90 * World.Ui.Scale) * Vector2.UnitY;
    }

    public void Dispose() => Level.Dispose();

    private static Vector2 See(Vector3 place) => GameplayCamera.Instance!.Camera.WorldToScreen(place) is var seen ? new Vector2(seen.X, seen.Y) : default;
}
