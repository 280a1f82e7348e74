namespace Tidemark.Game;

public sealed class AppCancellationTokenSource : CancellationTokenSource
{
    /// <summary>The token for tasks that may go on until the game ends. Nothing cancels it.</summary>
    public static CancellationToken GlobalToken => World.Current.State<AppCancellationTokenSource>().Token;
}
