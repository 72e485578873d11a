// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const information = {
  AppModuleCreateDto: { customerId: 'text', id: 'id', modules: 'ModuleCreateDto[]', owner: 'OwnerDto' },
  AppModuleDetailDto: { customerId: 'text', id: 'id', modules: 'ModuleDetailDto[]', owner: 'OwnerDto' },
  AppModuleUpdateDto: { modules: 'ModuleCreateDto[]', owner: 'OwnerDto' },
  InfoCategoryDto: { id: 'id', sortOrder: 'number', title: 'text' },
  InfoCategoryWithPagesDto: { id: 'id', infoPages: 'InfoPageDto[]', sortOrder: 'number', title: 'text' },
  InfoPageDto: { categoryId: 'id', id: 'id', sections: 'InfoSectionDto[]', sortOrder: 'number', template: 'text', title: 'text' },
  InfoSectionDto: { images: 'ImageDto[]', text: 'text', title: 'text', type: 'text' },
  ModuleCreateDto: { id: 'id', label: 'text', localizationId: 'id' },
  ModuleDetailDto: { id: 'id', label: 'text', localizationId: 'id' },
  ModuleDto: { id: 'id', label: 'text' },
} as const
