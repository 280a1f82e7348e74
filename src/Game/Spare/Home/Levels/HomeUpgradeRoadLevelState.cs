namespace Tidemark.Game;

public enum HomeUpgradeRoadLevelState
{
    None = -1,
    Active = 0,
    Locked = 1,
}
