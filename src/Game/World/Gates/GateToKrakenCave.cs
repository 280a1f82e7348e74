using System.Numerics;

namespace Tidemark.Game;

/// <summary>Leads into the cave before the kraken, and once the cave is done, to the kraken itself.</summary>
public sealed class GateToKrakenCave : BaseGate
{
    [Authored(Names = typeof(LevelNames))] private string _caveName = "";
    [Authored(Names = typeof(LevelNames))] private string _krakenLevelName = "";

    public override string SkipPlacement => "";
    public override string SkipTicketPlacement => "";
    public override string TargetLevel => GameSaveData.Current.PrincessCaveCompleted ? _krakenLevelName : _caveName;
    public override bool IsExit => !IsCaveEntering;

    public override float GetTimeToUpdate() => 0;

    public override void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered)
    {
        BeginEnterToGate(player, position);
        base.EnterToGate(player, position, entered);
    }
}
