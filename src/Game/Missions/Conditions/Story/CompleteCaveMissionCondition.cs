namespace Tidemark.Game;

/// <summary>Asks the player to clear caves of the mission's island.</summary>
public sealed class CompleteCaveMissionCondition : DeedMissionCondition
{
    protected override string Deed => GameSaveData.GetCaveDeed(Save.LastIslandLocation);

    public override int Experience => WasPerformed ? 0 : GameSettings.Instance.DungeonXP;

    public override (int Done, int All)? BegunParts => CaveEnemySet.Instance is { Enemies.Count: > 0 } cave ? cave.Count : null;

    public override bool IsInCave => true;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => defaultTarget ?? Nearest.Cave;
}
