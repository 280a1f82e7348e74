using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Game;

/// <summary>The services that are bound to one abstraction. It never changes, so it can be read without a lock.</summary>
internal readonly record struct ServiceEntityCollection(ServiceEntity[]? Entities, ServiceBindingOptions Options)
{
    [MemberNotNullWhen(false, nameof(Entities))]
    public bool IsEmpty => Entities is not { Length: > 0 };

    public ServiceEntityCollection Add(ServiceEntity entity, ServiceBindingOptions options) => new([.. Entities ?? [], entity], options);
    public ServiceEntityCollection Remove(ServiceEntity entity) => this with { Entities = Entities?.Where(other => other != entity).ToArray() };
}
