namespace Tidemark.Game;

/// <summary>A screen that says how many coins its free-coins button gives.</summary>
public interface IUpgradeRewardButtonHandler
{
    int GetRewardButtonValue();
}
