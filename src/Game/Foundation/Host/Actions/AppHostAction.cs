namespace Tidemark.Game;

/// <summary>A step of the start-up that ends when its callback returns.</summary>
public sealed class AppHostAction(AppHostLayer layer, Action<IAppHost> action) : IAppHostAction
{
    private readonly Action<IAppHost> _action = action ?? throw new ArgumentNullException(nameof(action));

    public AppHostLayer Layer { get; } = layer;

    public Task Execute(IAppHost host, CancellationToken token)
    {
        _action(host);
        return Task.CompletedTask;
    }

    public override string ToString() => Describe(_action);

    /// <summary>The name of the callback for the log of the start-up.</summary>
    internal static string Describe(Delegate action) => $"{action.Method.DeclaringType?.FullName}.{action.Method.Name}";
}
