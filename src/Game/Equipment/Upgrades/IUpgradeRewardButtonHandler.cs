namespace Tidemark.Game;

/// <summary>A screen with a button for free coins. The screen decides how many coins the button gives.</summary>
public interface IUpgradeRewardButtonHandler
{
    int GetRewardButtonValue();
}
