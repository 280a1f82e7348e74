namespace Tidemark.Game;

/// <summary>A registration that is built step by step. The container gets it with <see cref="Apply"/>.</summary>
public interface IFluentGeneral<out TFluentInterface>
{
    TFluentInterface SetLifetime(ServiceLifetime lifetime);
    TFluentInterface BindTo(Type abstraction, ServiceBindingOptions options = ServiceBindingOptions.None);
    TFluentInterface BindTo<TAbstraction>(ServiceBindingOptions options = ServiceBindingOptions.None);

    /// <summary>Binds the service to an abstraction, to which no other service may then bind.</summary>
    TFluentInterface ExclusivelyBindTo<TAbstraction>();

    void Apply();
}
