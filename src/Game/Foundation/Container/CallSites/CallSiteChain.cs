using System.Text;

namespace Tidemark.Game;

/// <summary>The services whose constructors are being examined. Each one is needed by the one before it.</summary>
internal sealed class CallSiteChain
{
    private readonly List<Type> _services = [];

    /// <exception cref="InvalidOperationException">The service needs itself, directly or through others.</exception>
    public void Add(Type service)
    {
        if (_services.Contains(service))
            throw new InvalidOperationException(Describe(service));
        _services.Add(service);
    }

    public void Remove(Type service) => _services.Remove(service);

    private string Describe(Type service)
    {
        var text = new StringBuilder($"A circular dependency was detected for the service of type '{service.DisplayName()}'.").AppendLine();
        foreach (var step in _services)
            text.Append(step.DisplayName()).AppendLine(" ->");
        return text.Append(service.DisplayName()).ToString();
    }
}
