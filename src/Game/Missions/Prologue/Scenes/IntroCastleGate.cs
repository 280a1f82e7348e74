using System.Numerics;

namespace Tidemark.Game;

/// <summary>A door of the king's castle. The first that the hero takes leads to the room with the map of the sea, the second to the last hall.</summary>
public sealed class IntroCastleGate : BaseGate
{
    public const string First_Room_Scene = "Intro_4_2_Castle_Room";
    public const string Second_Room_Scene = "Intro_4_3_Castle_Exit";

    [Authored(IsMain = true)] private string _id = "";
    [Authored] private SceneObject _hint = null!;           // the light over the door
    [Authored] private SceneObject? _bar;                   // across the door, once the hero has passed

    public override string SkipPlacement => "";
    public override string SkipTicketPlacement => "";
    public override string TargetLevel => Save.WasAllIntroCastleGatePassed() ? Second_Room_Scene : First_Room_Scene;
    public override bool IsExit => false;

    private static GameSaveData Save => GameSaveData.Current;

    public override float GetTimeToUpdate() => 0;

    public override void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered)
    {
        Save.PassIntroCastleGate(_id);
        base.EnterToGate(player, position, entered);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!Save.WasIntroCastleGatePassed(_id))
            return;
        HideTrigger();
        _hint.SetActive(false);
        _bar?.SetActive(true);
    }
}
