namespace Tidemark.Game;

public sealed class AppCancellationTokenSource : CancellationTokenSource
{
    /// <summary>The token of the whole run.</summary>
    public static CancellationToken GlobalToken => World.Current.State<AppCancellationTokenSource>().Token;
}
