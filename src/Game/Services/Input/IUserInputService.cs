namespace Tidemark.Game;

/// <summary>Switches all input of the player on and off.</summary>
public interface IUserInputService
{
    bool IsEnabled { get; set; }
    ITouchesController? TouchesController { get; }
    IBackButtonController? BackButtonController { get; }
}
