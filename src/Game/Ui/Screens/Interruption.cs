namespace Tidemark.Game;

/// <summary>What stops the hero wherever he is: who has opened a chest beside a door did not stop for the door.</summary>
internal static class Interruption
{
    public static bool IsOn
    {
        get
        {
            if (ChestResourceCollectAction.IsOneOpening)
                return true;
            for (var i = 0; i < UIScreenLayout.Screens.Count; i++)
            {
                if (UIScreenLayout.Screens[i] is not IGameplayScreen)
                    return true;
            }
            return false;
        }
    }
}
