namespace Tidemark.Game;

/// <summary>What the player sees while the game starts.</summary>
public interface IAppSplash
{
    Task ShowAsync(CancellationToken token);
    Task HideAsync(CancellationToken token);
}
