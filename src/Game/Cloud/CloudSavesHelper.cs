namespace Tidemark.Game;

/// <summary>Keeps the save on the game server too.</summary>
public static class CloudSavesHelper
{
    /// <summary>Looks for a newer save there while the game starts. Without a server there is none.</summary>
    public static Task RunAsync(CancellationToken token) => World.Current.State<Steps>().Check(token);

    /// <summary>What asks the server.</summary>
    internal sealed class Steps
    {
        public Func<CancellationToken, Task> Check { get; set; } = static _ => Task.CompletedTask;
    }
}
