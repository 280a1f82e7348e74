namespace Tidemark.Game;

public sealed class AppCancellationTokenSource : CancellationTokenSource
{
    /// <summary>A token that is cancelled when the game ends.</summary>
    public static CancellationToken GlobalToken => World.Current.State<AppCancellationTokenSource>().Token;
}
