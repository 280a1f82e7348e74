namespace Tidemark.Game;

/// <summary>A registration that is put together step by step. Nothing reaches the container before <see cref="Apply"/>.</summary>
public interface IFluentGeneral<out TFluentInterface>
{
    TFluentInterface SetLifetime(ServiceLifetime lifetime);
    TFluentInterface BindTo(Type abstraction, ServiceBindingOptions options = ServiceBindingOptions.None);
    TFluentInterface BindTo<TAbstraction>(ServiceBindingOptions options = ServiceBindingOptions.None);

    /// <summary>Binds so that nobody else can bind to the same abstraction.</summary>
    TFluentInterface ExclusivelyBindTo<TAbstraction>();

    void Apply();
}
