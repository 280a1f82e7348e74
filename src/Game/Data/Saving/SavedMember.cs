using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Tidemark.Game;

/// <summary>One member of a saved object. If a damaged save has null for a member that must not be null, the member keeps its default.</summary>
internal sealed class SavedMember(MemberInfo member) : ReflectionValueProvider(member), IValueProvider
{
    private readonly MemberInfo _member = member;

    void IValueProvider.SetValue(object target, object? value)
    {
        if (value is not null || GetValue(target) is not null && MayBeNull())
            SetValue(target, value);
    }

    private bool MayBeNull()
    {
        var context = new NullabilityInfoContext();
        return (_member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)_member)).ReadState != NullabilityState.NotNull;
    }
}
