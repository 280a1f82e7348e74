namespace Tidemark.Game;

/// <summary>An abstraction under which a service can be found.</summary>
public readonly record struct ServiceBinding(Type Type, ServiceBindingOptions Options = ServiceBindingOptions.None);
