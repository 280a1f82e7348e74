namespace Tidemark.Game;

/// <summary>Opens the editor for flag and name.</summary>
public interface FlagNameScreenHandler
{
    void ShowFlagNameScreen();
}
