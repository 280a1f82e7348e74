namespace Tidemark.Game;

/// <summary>As <see cref="AppHostAction"/>, with a value for the callback.</summary>
public sealed class AppHostAction<T>(AppHostLayer layer, Action<IAppHost, T> action, T value) : IAppHostAction
{
    private readonly Action<IAppHost, T> _action = action ?? throw new ArgumentNullException(nameof(action));

    public AppHostLayer Layer { get; } = layer;

    public Task Execute(IAppHost host, CancellationToken token)
    {
        _action(host, value);
        return Task.CompletedTask;
    }

    public override string ToString() => AppHostAction.Describe(_action);
}
