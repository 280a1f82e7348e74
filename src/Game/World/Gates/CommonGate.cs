using System.Numerics;

namespace Tidemark.Game;

/// <summary>A gate that always leads to the same level.</summary>
public class CommonGate : BaseGate
{
    [Authored(Names = typeof(LevelNames))] private string _levelName = "";

    public override string SkipPlacement => "";
    public override string SkipTicketPlacement => "";
    public override string TargetLevel => _levelName;
    public override string? Destination => IslandNames.Find(_levelName) is { Length: > 0 } island ? island : null;
    public override bool IsExit => !IsCaveEntering;

    public override float GetTimeToUpdate() => 0;

    public override void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered)
    {
        BeginEnterToGate(player, position);
        base.EnterToGate(player, position, entered);
    }
}
